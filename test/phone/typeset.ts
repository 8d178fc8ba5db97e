import {readFileSync} from 'node:fs'
import {join} from 'node:path'
import {mapValues, memoize, sumBy} from 'es-toolkit'
import {create, type Font} from 'fontkit'

import {WINDOW} from './device'
import type {Fields} from './Engine'
import type {Frame} from './layout'
import type {View} from './views'

interface Run {
  text: string
  style: Fields
  /** The text that it stands in, which may be one within another. */
  tag: number
  /** A view within a text. */
  box?: {width: number; height: number}
}
export interface Line {
  runs: Run[]
  width: number
  height: number
  /** From its upper edge to the foot of its letters. */
  ascent: number
}
export interface TextBlock {
  lines: Line[]
  width: number
  height: number
  isCut: boolean
}

const INTER = join(__dirname, '../../node_modules/@expo-google-fonts/inter')
export const typefaceFiles = {
  400: join(INTER, '400Regular/Inter_400Regular.ttf'),
  700: join(INTER, '700Bold/Inter_700Bold.ttf'),
}
const faces = mapValues(typefaceFiles, file => create(readFileSync(file)) as Font)

export const weightOf = ({fontFamily, fontWeight}: Fields) =>
  /Bold/.test(String(fontFamily)) ||
  (!fontFamily && (fontWeight === 'bold' || Number(fontWeight) >= 600))
    ? 700
    : 400
export const sizeOf = ({fontSize}: Fields) => Number(fontSize ?? 14)
const lengthInEm = {
  400: memoize((text: string) => faces[400].layout(text).advanceWidth / faces[400].unitsPerEm),
  700: memoize((text: string) => faces[700].layout(text).advanceWidth / faces[700].unitsPerEm),
}
const widthOf = ({box, style, text}: Run) =>
  box?.width ??
  lengthInEm[weightOf(style)](text) * sizeOf(style) + Number(style.letterSpacing ?? 0) * text.length

const INHERITED = [
  ...['fontSize', 'fontFamily', 'fontWeight', 'fontStyle', 'color', 'lineHeight', 'letterSpacing'],
  ...['textTransform', 'textDecorationLine', 'backgroundColor', 'maxFontSizeMultiplier'],
]
/** With the size of text that the user has chosen. */
export function scaled(style: Fields): Fields {
  const scale =
    style.allowFontScaling === false
      ? 1
      : Math.min(WINDOW.fontScale, Number(style.maxFontSizeMultiplier || Infinity))
  const lengths = {fontSize: 14, lineHeight: undefined, letterSpacing: undefined, ...style}
  const {fontSize, lineHeight, letterSpacing} = lengths as Record<string, number | undefined>
  return {
    ...style,
    fontSize: fontSize! * scale,
    lineHeight: lineHeight && lineHeight * scale,
    letterSpacing: letterSpacing && letterSpacing * scale,
  }
}

const transforms: Record<string, (text: string) => string> = {
  uppercase: text => text.toUpperCase(),
  lowercase: text => text.toLowerCase(),
  capitalize: text => text.replace(/\b\p{L}/gu, letter => letter.toUpperCase()),
}

/** The text of a view and of those within it. */
export function runsOf(
  viewOf: WeakMap<object, View>,
  measureBox: (node: object) => {width: number; height: number},
  view: View,
  above: Fields = {},
): Run[] {
  const props = {...view.props, ...view.animated}
  const given = INHERITED.filter(name => props[name] !== undefined && props[name] !== null)
  const style = {...above, ...Object.fromEntries(given.map(name => [name, props[name]]))}
  // Whether it grows is decided by the outermost text.
  if (view.viewName === 'RCTText') style.allowFontScaling = props.allowFontScaling
  const own = {style: scaled(style), tag: view.tag}
  return view.children.flatMap((node): Run | Run[] => {
    const child = viewOf.get(node)!
    if (child.viewName === 'RCTVirtualText') return runsOf(viewOf, measureBox, child, style)
    if (child.viewName !== 'RCTRawText') return {...own, text: '\ufffc', box: measureBox(node)}
    const text = String(child.props.text)
    return {...own, text: transforms[String(style.textTransform)]?.(text) ?? text}
  })
}

/** After blanks, and after dashes and the like within a word. */
const BREAKS = /(?<=[ \t])(?=[^ \t])|(?<=[^\s\-–—/?][-–—/?])(?=[^\s\-–—/?])/
const withoutEnd = (run: Run): Run => ({...run, text: run.text.replace(/[ \t]+$/, '')})

/** Words, which may reach over several runs. */
function wordsOf(paragraph: readonly Run[]): Run[][] {
  const words: Run[][] = []
  let isOpen = false
  for (const run of paragraph) {
    for (const text of run.box ? [run.text] : run.text.split(BREAKS)) {
      if (isOpen) words.at(-1)!.push({...run, text})
      else words.push([{...run, text}])
      isOpen = !/[ \t\-–—/?]$/.test(text)
    }
  }
  return words
}

/** What has the same style is measured as one: letters stand closer beside each other than alone. */
const append = (line: readonly Run[], part: readonly Run[]) =>
  part.reduce<Run[]>(
    (joined, run) => {
      const last = joined.at(-1)
      return last?.style === run.style && !last.box && !run.box
        ? [...joined.slice(0, -1), {...last, text: last.text + run.text}]
        : [...joined, run]
    },
    [...line],
  )

function breakLines(paragraph: readonly Run[], room: number): Run[][] {
  const lines: Run[][] = []
  let line: Run[] = []
  function add(part: readonly Run[]) {
    const longer = append(line, part)
    const isTooLong = sumBy([...longer.slice(0, -1), withoutEnd(longer.at(-1)!)], widthOf) > room
    const letters = part.flatMap(run => Array.from(run.text, text => ({...run, text})))
    if (isTooLong && line.length > 0) {
      lines.push(line)
      line = []
      add(part)
    } else if (isTooLong && letters.length > 1) {
      for (const letter of letters) add([letter])
    } else line = longer
  }
  wordsOf(paragraph).forEach(add)
  return [...lines, line]
}

/** As much as there is room for, with three dots behind it. */
function shorten(runs: readonly Run[], room: number): Run[] {
  const kept: Run[] = []
  let used = 0
  for (const run of runs) {
    const fits = (text: string) => used + widthOf({...run, text: `${text}…`}) <= room
    if (!run.box && !fits(run.text)) {
      let {text} = run
      while (text && !fits(text)) text = text.slice(0, -1)
      return [...kept, {...run, text: `${text.trimEnd()}…`}]
    }
    kept.push(run)
    used += widthOf(run)
  }
  return kept
}

/** Sets runs into lines that are no wider than `room`. */
export function typeset(
  runs: readonly Run[],
  room: number,
  {numberOfLines, includeFontPadding}: Fields,
  isIOS: boolean,
): TextBlock {
  const paragraphs: Run[][] = [[]]
  for (const run of runs) {
    for (const [index, text] of run.text.split('\n').entries()) {
      if (index > 0) paragraphs.push([])
      if (text) paragraphs.at(-1)!.push({...run, text})
    }
  }
  const all = paragraphs.flatMap(paragraph => breakLines(paragraph, room + 0.02))
  const limit = Number(numberOfLines) || Infinity
  const isCut = all.length > limit
  const shown = isCut
    ? [...all.slice(0, limit - 1), shorten(all.slice(limit - 1).flat(), room)]
    : all

  const lines = shown.map((line, index): Line => {
    const isFirst = index === 0
    const isLast = index === shown.length - 1
    let ascent = 0
    let descent = 0
    for (const {box, style} of line.length > 0 ? line : runs.slice(0, 1)) {
      const face = faces[weightOf(style)]
      const em = sizeOf(style) / face.unitsPerEm
      let up = box?.height ?? face.ascent * em
      let down = box ? 0 : -face.descent * em
      if (!box && style.lineHeight) {
        const extra = (Number(style.lineHeight) - up - down) / 2
        up += extra
        down += extra
      } else if (!box && !isIOS && includeFontPadding !== false) {
        if (isFirst) up = Math.max(up, face.bbox.maxY * em)
        if (isLast) down = Math.max(down, -face.bbox.minY * em)
      }
      ascent = Math.max(ascent, up)
      descent = Math.max(descent, down)
    }
    const last = line.at(-1)
    const runsShown = last && !isLast ? [...line.slice(0, -1), withoutEnd(last)] : line
    return {runs: runsShown, width: sumBy(runsShown, widthOf), height: ascent + descent, ascent}
  })
  const toPixel = (length: number) => Math.ceil(length * WINDOW.scale - 0.01) / WINDOW.scale
  return {
    lines,
    width: toPixel(Math.max(0, ...lines.map(({width}) => width))),
    height: toPixel(sumBy(lines, ({height}) => height)),
    isCut,
  }
}

/** Where the parts of a text stand in its view. */
export function placeRuns(
  {lines}: TextBlock,
  {height, padding: [top, right, bottom, left], width}: Frame,
  {textAlign, textAlignVertical}: Fields,
) {
  const unused = height - top - bottom - sumBy(lines, line => line.height)
  const share = {center: 0.5, right: 1}[String(textAlign)] ?? 0
  let y = top + (textAlignVertical === 'center' ? Math.max(0, unused / 2) : 0)
  return lines.flatMap(line => {
    let x = left + (width - left - right - line.width) * share
    const placed = line.runs.map(run => {
      const box = {left: x, top: y, right: x + widthOf(run), bottom: y + line.height}
      x = box.right
      return {run, box}
    })
    y += line.height
    return placed
  })
}
