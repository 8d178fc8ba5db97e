import {delay} from 'es-toolkit'

import {markPressesIgnored} from './markPressesIgnored'
import {REACH} from './reach'
import {TIME_TO_SEE} from './timeToSee'

/** In points: the distance between the places around a press that are compared. No control is smaller. */
const STEP = 12
const CONTROL = 'a, button, input, label, select, textarea, [tabindex="0"]'
const FIELD = 'input:not([type=range]), textarea'

interface Press {
  x: number
  y: number
  /** What lay around it, row by row. */
  around: readonly (Element | null)[]
  /** When its result was first drawn. */
  seenAt: number
}

const steps = Array.from({length: (2 * REACH) / STEP + 1}, (_, index) => index * STEP - REACH)

function thingAt(x: number, y: number) {
  const element = document.elementFromPoint(x, y)
  return element?.closest(CONTROL) ?? element
}

const isNear = (press: Press, {x, y}: Press) =>
  Math.abs(x - press.x) <= REACH && Math.abs(y - press.y) <= REACH

/** What lay there at an earlier press. */
function thingThen(earlier: Press, {x, y}: Press) {
  const column = Math.round((x - earlier.x + REACH) / STEP)
  const row = Math.round((y - earlier.y + REACH) / STEP)
  return earlier.around[row * steps.length + column]
}

/** Those of the last moments. */
let presses: readonly Press[] = []
/** The one that is under way. */
let press: Press | undefined
let isOnNewThing = false

function onPointerDown({clientX: x, clientY: y, isPrimary, timeStamp: time}: PointerEvent) {
  if (!isPrimary) return
  // A screen reader's press has no place.
  if (x === 0 && y === 0) {
    press = undefined
    return
  }
  const around = steps.flatMap(down => steps.map(across => thingAt(x + across, y + down)))
  const next: Press = {x, y, around, seenAt: Number.POSITIVE_INFINITY}
  press = next
  const thing = thingThen(next, next)
  presses = presses.filter(({seenAt}) => time - seenAt < TIME_TO_SEE)
  isOnNewThing = presses.some(
    earlier => isNear(earlier, next) && thingThen(earlier, next) !== thing,
  )
}

function onClick(event: MouseEvent) {
  // Clicks by keys and screen readers come without a pointer.
  if (!press) return
  const done = press
  press = undefined
  presses = [...presses, done]
  const isSeen = new Promise<void>(resolve => {
    requestAnimationFrame(() => {
      done.seenAt = performance.now()
      resolve()
    })
  })
  void markPressesIgnored(isSeen.then(() => delay(TIME_TO_SEE)))
  if (!isOnNewThing) return
  event.preventDefault()
  event.stopImmediatePropagation()
}

/** A field would take the focus, and open the keyboard of a phone. */
function onMouseDown(event: MouseEvent) {
  const isOnField = event.target instanceof Element && event.target.matches(FIELD)
  if (press && isOnNewThing && isOnField) event.preventDefault()
}

/** From now on, the second of two taps does nothing if something else has appeared under the finger since the first.
 * Drags and scrolls are not affected. */
export function ignoreSecondTaps() {
  window.addEventListener('pointerdown', onPointerDown, true)
  window.addEventListener('mousedown', onMouseDown, true)
  window.addEventListener('click', onClick, true)
}
