import {minBy} from 'es-toolkit'

import {
  type Crossing,
  findPosition,
  nearestCrossing,
  type Position,
  type Stretch,
  turnBetween,
} from '../city/roads'
import {type Distances, distancesTo} from '../city/routes'
import {pick, type Random} from '../service/random'
import type {Coordinate} from '../types'

/** What a device measures at one moment; rounded once, so that the same numbers show everywhere. */
export type Measurement = Coordinate & {heading: number; speed: number; postedSpeed: number}

export type Driver = {
  /** Drives on for some seconds. */
  advance(seconds: number): Measurement
  measure(): Measurement
  /** From now on he does not drive wherever he likes, but there, and stays. */
  headFor(place: Coordinate): void
  hasArrived(): boolean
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

/** Mostly straight on, along larger streets where there is a choice, back only at a dead end. */
function chooseNext(random: Random, crossing: Crossing, heading: number): Stretch {
  const onward = crossing.stretches.filter(stretch => turnBetween(heading, stretch.heading) < 150)
  const straight = onward.find(stretch => turnBetween(heading, stretch.heading) < 35)
  if (straight && (straight.street.class !== 'street' || random() < 0.8)) return straight
  const [first = crossing.stretches[0], ...others] = onward
  if (!first) throw new Error('A street leads nowhere')
  return pick(random, [first, ...others])
}

/** The next stretch of a shortest way, straight on if there are several. */
const chooseNearer = (distances: Distances, crossing: Crossing, heading: number) =>
  minBy(
    crossing.stretches,
    stretch => (distances[stretch.to.number] ?? 0) + turnBetween(heading, stretch.heading) / 1000,
  )

const placeOn = ({from, stretch: {to, metres: length}, metres}: Position): Coordinate => ({
  latitude: from.latitude + ((to.latitude - from.latitude) * metres) / length,
  longitude: from.longitude + ((to.longitude - from.longitude) * metres) / length,
})

/**
 * Someone who drives through the city: keeps to a pace, brakes for corners, waits at lights. He sets off from the
 * very place at which the car was left.
 */
export function createDriver(random: Random, start: Coordinate & {heading?: number}): Driver {
  let destination: Crossing | undefined

  const chooseLeg = (from: Crossing, heading: number): Leg => {
    const stretch =
      (destination && chooseNearer(distancesTo(destination), from, heading)) ??
      chooseNext(random, from, heading)
    const isRed = stretch.to.stretches.length > 2 && random() < 0.05
    return {
      stretch,
      exitSpeed: isRed || stretch.to === destination ? 0 : Number.POSITIVE_INFINITY,
    }
  }

  const position = findPosition(start, start.heading ?? random() * 360)
  let {from, metres} = position
  let current: Leg = {stretch: position.stretch, exitSpeed: Number.POSITIVE_INFINITY}
  let place: Coordinate = start
  const later: Leg[] = []
  let speed = 0
  let pace = 0.9
  let manner = CALM
  let waiting = 0

  const lookAhead = () => {
    let last = later.at(-1) ?? current
    while (later.length < STRETCHES_AHEAD) {
      const next = chooseLeg(last.stretch.to, last.stretch.heading)
      const isCorner = turnBetween(last.stretch.heading, next.stretch.heading) > 35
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
        waiting = current.stretch.to === destination ? Number.POSITIVE_INFINITY : 10 + random() * 45
        return
      }
      enterNextStretch()
    }
  }

  const measure = (): Measurement => ({
    latitude: round(place.latitude, 6),
    longitude: round(place.longitude, 6),
    heading: Math.round(current.stretch.heading) % 360,
    speed: round(speed, 1),
    postedSpeed: current.stretch.street.postedSpeed,
  })

  return {
    measure,
    headFor(wanted) {
      // The next corners are chosen already: turning off at once would need an emergency stop.
      destination = nearestCrossing(wanted)
    },
    hasArrived: () => waiting === Number.POSITIVE_INFINITY,
    advance(seconds) {
      for (let left = seconds; left > 0; left -= 1) driveOn(Math.min(1, left))
      if (seconds > 0) place = placeOn({from, stretch: current.stretch, metres})
      return measure()
    },
  }
}
