import regular from '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'
import bold from '@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'
import {loadAsync} from 'expo-font'

import {fonts} from './fontFamilies'

/** Loads the fonts of the two families. With a licence for the original typeface, put its files in here and
 * into `loadFonts.web`. */
export const loadFonts = () =>
  loadAsync({[fonts.helveticaNowRegular]: regular, [fonts.helveticaNowBold]: bold})
