import {delay} from 'es-toolkit'

import {holdFocus} from './holdFocus'
import {markPressesIgnored} from './markPressesIgnored'
import {isMistaken, isNear, type Tap} from './secondTap'
import {thingAt, thingsAround} from './thingsAround'
import {TIME_TO_SEE} from './timeToSee'
import {withholdTouch} from './withholdTouch'

interface Touch extends Tap {
  pointerId: number
  isFinger: boolean
  isWithheld: boolean
}

/** In milliseconds: no click follows a touch later. */
const LONGEST_WAIT = 10_000

/** Those that may still click. On a busy page the next finger comes down before the first click. */
let touches: readonly Touch[] = []
/** Those of the last moments that have clicked. */
let taps: readonly Touch[] = []

function onPointerDown(event: PointerEvent) {
  const {button, clientX: x, clientY: y, isPrimary, isTrusted, pointerId, timeStamp: time} = event
  if (!isTrusted || !isPrimary || button !== 0) return
  // The press of a screen reader has no place.
  const hasPlace = x !== 0 || y !== 0
  touches = touches.filter(earlier => hasPlace && time - earlier.time < LONGEST_WAIT)
  if (!hasPlace) return
  taps = taps.filter(({seenAt}) => time - seenAt < TIME_TO_SEE)
  const tap = {x, y, time, seenAt: Number.POSITIVE_INFINITY, thingAt: thingsAround({x, y})}
  const isWithheld = isMistaken(tap, thingAt(tap), taps)
  const isFinger = event.pointerType !== 'mouse'
  touches = [...touches, {...tap, pointerId, isFinger, isWithheld}]
  if (!isWithheld) return
  withholdTouch(event)
  if (!isFinger) holdFocus(event)
}

const onPointerCancel = ({pointerId}: PointerEvent) => {
  touches = touches.filter(touch => touch.pointerId !== pointerId)
}

const isIgnored = (touch: Touch) => touch.isWithheld || isMistaken(touch, thingAt(touch), taps)

/** After the tap of a finger, the browser reports the same for a mouse, beginning with a movement. */
function onMouseMove(event: MouseEvent) {
  const touch = touches.at(-1)
  if (event.isTrusted && touch?.isFinger && isIgnored(touch)) holdFocus(event)
}

/** The browser would mark text. */
function onMouseDown(event: MouseEvent) {
  const touch = touches.at(-1)
  if (event.isTrusted && touch && isIgnored(touch)) event.preventDefault()
}

let hasIgnoredClick = false

function ignore(event: Event) {
  event.preventDefault()
  event.stopImmediatePropagation()
}

function onClick(event: PointerEvent) {
  hasIgnoredClick = false
  // Clicks by keys and screen readers come without a touch. Safari does not say which finger has clicked.
  const {detail, pointerId = touches.at(-1)?.pointerId} = event
  const touch = touches.findLast(earlier => earlier.pointerId === pointerId)
  if (!touch || detail === 0) return
  touches = touches.filter(earlier => earlier.pointerId !== pointerId)
  if (isIgnored(touch)) {
    hasIgnoredClick = true
    ignore(event)
    return
  }
  // The drag of a mouse ends with a click too. What it has brought, the user has seen come.
  if (!isNear(touch, event)) return
  taps = [...taps, touch]
  const isSeen = new Promise<void>(resolve => {
    requestAnimationFrame(() => {
      touch.seenAt = performance.now()
      resolve()
    })
  })
  void markPressesIgnored(isSeen.then(() => delay(TIME_TO_SEE)))
}

/** From now on, the second of two taps does nothing if something else has appeared under the finger since the first.
 * Drags and scrolls are not affected. */
export function ignoreSecondTaps() {
  window.addEventListener('pointerdown', onPointerDown, true)
  window.addEventListener('pointercancel', onPointerCancel, true)
  window.addEventListener('mousemove', onMouseMove, true)
  window.addEventListener('mousedown', onMouseDown, true)
  window.addEventListener('click', onClick, true)
  window.addEventListener('dblclick', event => hasIgnoredClick && ignore(event), true)
}
