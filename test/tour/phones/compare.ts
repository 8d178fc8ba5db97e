import {difference} from 'es-toolkit'

import {insetsOf, WINDOW} from '../../phone/device'
import {type Box, middleOf} from '../../phone/nativeViews'
import type {Landmark} from './landmarks'

/** In points: what letters and rounding make out. */
const TOLERANCE = 12
/** The phones draw their top bars themselves, with other edges. */
const TOLERANCE_IN_TOP_BAR = 24

type Pair = readonly [browser: Landmark, phone: Landmark]

/** Times go on between two looks. */
const wordsOf = ({name}: Landmark) =>
  name.replaceAll(/\s+/g, ' ').replaceAll(/\d/g, '0').toLowerCase()

/** Finds the longest sequence that both have: what is drawn by the same code comes in the same order. */
function findCommon(browser: readonly Landmark[], phone: readonly Landmark[]): Pair[] {
  const lengths = Array.from({length: browser.length + 1}, () => new Uint16Array(phone.length + 1))
  const isSame = (a: number, b: number) => wordsOf(browser[a]!) === wordsOf(phone[b]!)
  for (let a = browser.length - 1; a >= 0; a--) {
    for (let b = phone.length - 1; b >= 0; b--) {
      lengths[a]![b] = isSame(a, b)
        ? lengths[a + 1]![b + 1]! + 1
        : Math.max(lengths[a + 1]![b]!, lengths[a]![b + 1]!)
    }
  }
  const pairs: Pair[] = []
  for (let a = 0, b = 0; a < browser.length && b < phone.length; ) {
    if (isSame(a, b)) pairs.push([browser[a++]!, phone[b++]!])
    else if (lengths[a + 1]![b]! >= lengths[a]![b + 1]!) a++
    else b++
  }
  return pairs
}

/** Bars have an order of their own. */
function pairUp(browser: readonly Landmark[], phone: readonly Landmark[]): Pair[] {
  const common = findCommon(browser, phone)
  const rest = difference(
    phone,
    common.map(([, onPhone]) => onPhone),
  )
  return browser.flatMap((inBrowser): Pair[] => {
    const pair = common.find(([other]) => other === inBrowser)
    const at = pair ? -1 : rest.findIndex(mark => wordsOf(mark) === wordsOf(inBrowser))
    if (at >= 0) return [[inBrowser, ...rest.splice(at, 1)] as unknown as Pair]
    return pair ? [pair] : []
  })
}

const smallest = (distances: readonly number[]) =>
  distances.reduce((least, next) => (Math.abs(next) < Math.abs(least) ? next : least))
/** How much further to the right it is: by its edges, or by its middle if it has another width. */
const shiftAcross = (a: Box, b: Box) =>
  smallest([b.left - a.left, b.right - a.right, middleOf(b).x - middleOf(a).x])

const shorten = ({name}: Landmark) => `"${name.replaceAll(/\s+/g, ' ').slice(0, 40)}"`

/** Tells what a phone shows elsewhere than a browser, or not at all. */
export function compareLandmarks(
  browser: readonly Landmark[],
  phone: readonly Landmark[],
  isIOS: boolean,
): string[] {
  const pairs = pairUp(browser, phone)
  const found = new Set(pairs.flat())
  const {bottom: bar} = insetsOf(isIOS)
  const isLost = (mark: Landmark) => mark.sight === 'seen' && !found.has(mark)
  return [
    ...browser
      .filter(mark => isLost(mark) && mark.box.bottom < WINDOW.height - bar)
      .map(mark => `${shorten(mark)} is missing`),
    ...phone.filter(isLost).map(mark => `${shorten(mark)} is not in a browser`),
    ...pairs.flatMap(([inBrowser, onPhone], index) => {
      if (inBrowser.sight === 'lost' || inBrowser.sight === 'covered') return []
      if (onPhone.sight === 'lost') return [`${shorten(onPhone)} is cut off`]
      if (inBrowser.canBePressed && !onPhone.canBePressed)
        return [`${shorten(onPhone)} cannot be pressed`]
      if (inBrowser.sight !== 'seen') return []
      if (onPhone.sight === 'covered') return [`${shorten(onPhone)} is covered`]
      const across = shiftAcross(inBrowser.box, onPhone.box)
      const isMoved = Math.abs(across) > (onPhone.isInTopBar ? TOLERANCE_IN_TOP_BAR : TOLERANCE)
      const down = shiftDown(pairs, index, bar)
      return [
        ...(isMoved ? [`${shorten(onPhone)} is ${Math.round(across)} points further right`] : []),
        ...(Math.abs(down) > TOLERANCE
          ? [`${shorten(onPhone)} is ${Math.round(down)} points further down`]
          : []),
      ]
    }),
  ]
}

/** Tells what no scrolling shows any more, since texts have grown. */
export const findSwallowed = (before: readonly Landmark[], after: readonly Landmark[]): string[] =>
  pairUp(before, after).flatMap(([small, large]) =>
    small.sight !== 'lost' && large.sight === 'lost'
      ? [`${shorten(large)} is cut off with larger text`]
      : [],
  )

/** How much further it is below the landmark before it. What is bound to the lower edge of the window, or stands
 * halfway, depends on the height of the bars alone. */
function shiftDown(pairs: readonly Pair[], index: number, bar: number): number {
  const [inBrowser, onPhone] = pairs[index]!
  const before = pairs.slice(0, index).findLast(([, other]) => !other.isInTopBar)
  if (!before || onPhone.isInTopBar) return 0
  const own = onPhone.box.top - inBrowser.box.top
  const others = [
    before[1].box.top - before[0].box.top,
    before[1].box.bottom - before[0].box.bottom,
  ]
  return smallest([...others, 0, -bar / 2, -bar].map(shift => own - shift))
}
