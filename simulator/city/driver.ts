import {pick, type Random} from '../service/random'
import type {Coordinate} from '../types'
import {addressAt, type Crossing, type Stretch} from './roads'

/** What a device measures at one moment; rounded once, so that the same numbers show everywhere. */
export type Measurement = Coordinate & {heading: number; speed: number; postedSpeed: number}

export type Driver = {
  /** Drives on for some seconds. */
  advance(seconds: number): Measurement
  measure(): Measurement
  address(): string
}

/** metres a second in one mph */
const MPH = 0.44704
/** mph gained or lost within a second */
const CALM = {accelerate: 3, brake: 3.5}
const HASTY = {accelerate: 8, brake: 9}
const CORNER_SPEED = 14
/** Enough to brake in time from any speed. */
const STRETCHES_AHEAD = 5

/** A stretch to be driven, and the speed at which its end may be passed. */
type Leg = {stretch: Stretch; exitSpeed: number}

const round = (value: number, digits: number) => Math.round(value * 10 ** digits) / 10 ** digits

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

/** Someone who drives through the city without end: keeps to a pace, brakes for corners, waits at lights. */
export function createDriver(random: Random, start: Crossing): Driver {
  const chooseLeg = (from: Crossing, heading: number): Leg => {
    const stretch = chooseNext(random, from, heading)
    const isRed = stretch.to.stretches.length > 2 && random() < 0.05
    return {stretch, exitSpeed: isRed ? 0 : Number.POSITIVE_INFINITY}
  }

  let from = start
  let current = chooseLeg(from, random() * 360)
  const later: Leg[] = []
  let metres = 0
  let speed = 0
  let pace = 0.9
  let manner = CALM
  let waiting = 0

  const lookAhead = () => {
    let last = later.at(-1) ?? current
    while (later.length < STRETCHES_AHEAD) {
      const next = chooseLeg(last.stretch.to, last.stretch.heading)
      const isCorner = turn(last.stretch.heading, next.stretch.heading) > 35
      if (isCorner) last.exitSpeed = Math.min(last.exitSpeed, CORNER_SPEED)
      later.push(next)
      last = next
    }
  }
  lookAhead()

  /** The speed from which the driver can still brake for all that lies ahead. */
  const safeSpeed = () => {
    const braking = (2 * manner.brake) / MPH
    let distance = current.stretch.metres - metres
    let safe = Math.sqrt(current.exitSpeed ** 2 + braking * distance)
    for (const {stretch, exitSpeed} of later) {
      distance += stretch.metres
      safe = Math.min(safe, Math.sqrt(exitSpeed ** 2 + braking * distance))
    }
    return safe
  }

  const enterNextStretch = () => {
    const {street, to, metres: length} = current.stretch
    metres -= length
    from = to
    current = later.shift() ?? chooseLeg(from, current.stretch.heading)
    lookAhead()
    if (current.stretch.street !== street) pace = 0.8 + random() * 0.4
    if (random() < 0.1) manner = random() < 0.25 ? HASTY : CALM
  }

  const driveOn = (seconds: number) => {
    if (waiting > 0) {
      waiting -= seconds
      return
    }
    const wanted = Math.min((current.stretch.street.postedSpeed || 25) * pace, safeSpeed())
    speed = Math.min(wanted, speed + manner.accelerate * seconds)
    metres += speed * MPH * seconds
    while (metres >= current.stretch.metres) {
      if (current.exitSpeed === 0) {
        current.exitSpeed = CORNER_SPEED
        metres = Math.max(0, current.stretch.metres - 1)
        speed = 0
        waiting = 10 + random() * 45
        return
      }
      enterNextStretch()
    }
  }

  const measure = (): Measurement => {
    const {to, heading, street, metres: length} = current.stretch
    const part = metres / length
    return {
      latitude: round(from.latitude + (to.latitude - from.latitude) * part, 6),
      longitude: round(from.longitude + (to.longitude - from.longitude) * part, 6),
      heading: Math.round(heading) % 360,
      speed: round(speed, 1),
      postedSpeed: street.postedSpeed,
    }
  }

  return {
    measure,
    // The address that the service also returns for this place: near a corner there are two streets.
    address: () => addressAt(measure()),
    advance(seconds) {
      for (let left = seconds; left > 0; left -= 1) driveOn(Math.min(1, left))
      return measure()
    },
  }
}
