import {delay} from 'es-toolkit'

import {markPressesIgnored} from './markPressesIgnored'
import {TIME_TO_SEE} from './timeToSee'

/** Presses that are no further apart, across or down, belong to the same place. */
const REACH = 24
/** How closely a press looks at what lies around it: no control is smaller. */
const STEP = 12
const CONTROL = 'a, button, input, label, select, textarea, [tabindex="0"]'
const FIELD = 'input:not([type=range]), textarea'

interface Press {
  x: number
  y: number
  /** Row by row, within reach. */
  around: readonly (Element | null)[]
  /** When its effect could first be seen. */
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

/** The latest ones. */
let presses: readonly Press[] = []
/** The one that is under way. */
let press: Press | undefined
let isBlind = false

function onPointerDown({clientX: x, clientY: y, isPrimary, timeStamp: time}: PointerEvent) {
  if (!isPrimary) return
  // A screen reader presses without a finger.
  if (x === 0 && y === 0) {
    press = undefined
    return
  }
  const around = steps.flatMap(down => steps.map(across => thingAt(x + across, y + down)))
  const next: Press = {x, y, around, seenAt: Number.POSITIVE_INFINITY}
  press = next
  const thing = thingThen(next, next)
  presses = presses.filter(({seenAt}) => time - seenAt < TIME_TO_SEE)
  isBlind = presses.some(earlier => isNear(earlier, next) && thingThen(earlier, next) !== thing)
}

function onClick(event: MouseEvent) {
  // Neither a key nor a screen reader puts anything down first.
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
  if (!isBlind) return
  event.preventDefault()
  event.stopImmediatePropagation()
}

/** A field would take the focus, and open the keyboard of a phone. */
function onMouseDown(event: MouseEvent) {
  const isOnField = event.target instanceof Element && event.target.matches(FIELD)
  if (press && isBlind && isOnField) event.preventDefault()
}

/** Has a second tap do nothing if something else has appeared under the finger since the first. Drags and scrolls
 * begin as ever. */
export function ignoreBlindPresses() {
  window.addEventListener('pointerdown', onPointerDown, true)
  window.addEventListener('mousedown', onMouseDown, true)
  window.addEventListener('click', onClick, true)
}
