import regular from '@fontsource/inter/files/inter-latin-400-normal.woff2'
import bold from '@fontsource/inter/files/inter-latin-700-normal.woff2'
import regularExtended from '@fontsource/inter/files/inter-latin-ext-400-normal.woff2'
import boldExtended from '@fontsource/inter/files/inter-latin-ext-700-normal.woff2'
import ranges from '@fontsource/inter/unicode.json'
import {Asset} from 'expo-asset'

import {fonts} from './fontFamilies'

/** Used for scripts that the typeface lacks, and until it is loaded. Otherwise a browser would use its serif
 * font, because styles name no second family. */
const systemFonts = {
  regular: ['Helvetica Neue', 'Arial', 'Roboto', 'Liberation Sans'],
  bold: ['Helvetica Neue Bold', 'Arial Bold', 'Roboto Bold', 'Liberation Sans Bold'],
}

/** Loads the fonts of the two families. Extended letters are only loaded when a text contains one. */
export async function loadFonts() {
  const style = document.createElement('style')
  style.textContent = [
    fontFace(fonts.helveticaNowRegular, localSource(systemFonts.regular)),
    fontFace(fonts.helveticaNowBold, localSource(systemFonts.bold)),
    fontFace(fonts.helveticaNowRegular, fileSource(regularExtended), ranges['latin-ext']),
    fontFace(fonts.helveticaNowBold, fileSource(boldExtended), ranges['latin-ext']),
    fontFace(fonts.helveticaNowRegular, fileSource(regular), ranges.latin),
    fontFace(fonts.helveticaNowBold, fileSource(bold), ranges.latin),
  ].join('\n')
  document.head.append(style)
  await Promise.all(Object.values(fonts).map(family => document.fonts.load(`14px "${family}"`)))
}

// The weight range prevents browsers from making a bold font bolder.
const fontFace = (family: string, source: string, range?: string) => `@font-face {
  font-family: "${family}";
  font-weight: 100 900;
  font-display: swap;
  src: ${source};
  ${range ? `unicode-range: ${range};` : ''}
}`

const localSource = (names: string[]) => names.map(name => `local("${name}")`).join(', ')
const fileSource = (file: number) => `url("${Asset.fromModule(file).uri}") format("woff2")`
