import {TIME_TO_SEE} from './timeToSee'

/** In points: taps that are closer to each other, across and down, may be meant for the same place. */
export const REACH = 24

export interface Place {
  x: number
  y: number
}

/** What can be pressed. With other words it is another thing, although the control is the same. */
export interface Thing {
  control: unknown
  /** Its id, and what it says. */
  words: string
}

export interface Tap extends Place {
  /** When the finger came down. All times are by the same clock, in milliseconds. */
  time: number
  /** When the result of the tap was first drawn: infinite until then. */
  seenAt: number
  /** What lay at a place when the finger came down, as far as that is known. */
  thingAt: (place: Place) => Thing | undefined
}

export const isNear = (one: Place, other: Place) =>
  Math.abs(one.x - other.x) <= REACH && Math.abs(one.y - other.y) <= REACH

/** Whether a tap, if it acted now, would act on something that the user could not see yet when he began it.
 * @param others those before it whose presses have acted */
export const isMistaken = (tap: Tap, now: Thing, others: readonly Tap[]): boolean =>
  others.some(other => {
    if (tap.time - other.seenAt >= TIME_TO_SEE) return false
    // On a busy page something may also have changed since the finger came down.
    const views = isNear(tap, other) ? [tap, other] : [tap]
    return views.some(({thingAt}) => {
      const then = thingAt(tap)
      return then && (then.control !== now.control || then.words !== now.words)
    })
  })
