import {pick, type Random} from '../service/random'
import type {Coordinate} from '../types'
import {addressOn, type Crossing, nearestCrossing, type Stretch} from './roads'

/** What a device measures at one moment; rounded once, so that the same numbers show everywhere. */
export type Measurement = Coordinate & {heading: number; speed: number; postedSpeed: number}

export type Driver = {
  /** Drives on for some seconds. */
  advance(seconds: number): Measurement
  measure(): Measurement
  address(): string
}

const METRES_PER_SECOND = 0.44704
/** mph gained or lost within a second */
const CALM = {accelerate: 4, brake: 5}
const HASTY = {accelerate: 10, brake: 12}

const round = (value: number, digits: number) => Number(value.toFixed(digits))

const turn = (from: number, to: number) => Math.abs(((to - from + 540) % 360) - 180)

/** Mostly straight on, along larger streets where there is a choice, back only at a dead end. */
function chooseNext(random: Random, crossing: Crossing, heading: number): Stretch {
  const onward = crossing.stretches.filter(stretch => turn(heading, stretch.heading) < 150)
  const straight = onward.find(stretch => turn(heading, stretch.heading) < 35)
  if (straight && (straight.street.class !== 'street' || random() < 0.8)) return straight
  const [first = crossing.stretches[0], ...others] = onward
  if (!first) throw new Error('A street leads nowhere')
  return pick(random, [first, ...others])
}

/** Someone who drives through the city without end: speeds up, slows down and waits at lights. */
export function createDriver(random: Random, start: Coordinate): Driver {
  let stretch = chooseNext(random, nearestCrossing(start), random() * 360)
  let from = nearestCrossing(start)
  let metres = 0
  let speed = 0
  let haste = 0.9
  let manner = CALM
  let waiting = 0

  const enterNextStretch = () => {
    metres -= stretch.metres
    from = stretch.to
    const next = chooseNext(random, from, stretch.heading)
    const isTurning = turn(stretch.heading, next.heading) > 35
    if (next.street !== stretch.street) haste = 0.8 + random() * 0.45
    manner = random() < 0.02 ? HASTY : CALM
    if (isTurning) speed = Math.min(speed, 18)
    if (from.stretches.length > 2 && random() < 0.04) waiting = 10 + random() * 50
    stretch = next
  }

  const driveOneSecond = (seconds: number) => {
    const allowed = stretch.street.postedSpeed || 25
    const wanted = waiting > 0 ? 0 : allowed * haste
    if (speed === 0) waiting = Math.max(0, waiting - seconds)
    speed =
      wanted > speed
        ? Math.min(wanted, speed + manner.accelerate * seconds)
        : Math.max(wanted, speed - manner.brake * seconds)
    metres += speed * METRES_PER_SECOND * seconds
    while (metres >= stretch.metres) enterNextStretch()
  }

  const measure = (): Measurement => {
    const part = metres / stretch.metres
    return {
      latitude: round(from.latitude + (stretch.to.latitude - from.latitude) * part, 6),
      longitude: round(from.longitude + (stretch.to.longitude - from.longitude) * part, 6),
      heading: Math.round(stretch.heading) % 360,
      speed: round(speed, 1),
      postedSpeed: stretch.street.postedSpeed,
    }
  }

  return {
    measure,
    address: () => addressOn(stretch.street, measure()),
    advance(seconds) {
      for (let left = seconds; left > 0; left -= 1) driveOneSecond(Math.min(1, left))
      return measure()
    },
  }
}
