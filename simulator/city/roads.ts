import {groupBy, minBy} from 'es-toolkit'

import type {Coordinate} from '../types'
import {createCity, type Road, type RoadClass} from './city'

/** mph */
const POSTED_SPEEDS: Record<RoadClass, number> = {
  street: 25,
  secondary: 35,
  primary: 45,
  motorway: 65,
}

export type Street = {name: string; class: RoadClass; postedSpeed: number}
/** A stretch between two neighbouring points of the street network. */
export type Stretch = {to: Crossing; street: Street; heading: number; metres: number}
export type Crossing = Coordinate & {
  /** From 0, in no special order. */
  number: number
  stretches: Stretch[]
}

const EARTH_RADIUS = 6_371_000
const toRadians = (degrees: number) => (degrees * Math.PI) / 180
const toDegrees = (radians: number) => (radians * 180) / Math.PI

/** Exact enough over a few kilometres, and much cheaper than on a sphere. */
function eastNorth(from: Coordinate, to: Coordinate) {
  return {
    east:
      toRadians(to.longitude - from.longitude) * Math.cos(toRadians(from.latitude)) * EARTH_RADIUS,
    north: toRadians(to.latitude - from.latitude) * EARTH_RADIUS,
  }
}

export function metresBetween(from: Coordinate, to: Coordinate) {
  const {east, north} = eastNorth(from, to)
  return Math.hypot(east, north)
}

/** The place so far from another, in the direction of the heading. */
export function placeFrom({latitude, longitude}: Coordinate, heading: number, metres: number) {
  const angle = metres / EARTH_RADIUS
  const [north, east] = [Math.cos(toRadians(heading)), Math.sin(toRadians(heading))]
  return {
    latitude: latitude + toDegrees(angle * north),
    longitude: longitude + toDegrees((angle * east) / Math.cos(toRadians(latitude))),
  }
}

const METRES_PER_MILE = 1609.344
const METRES_PER_DEGREE = toRadians(1) * EARTH_RADIUS
export const milesBetween = (from: Coordinate, to: Coordinate) =>
  metresBetween(from, to) / METRES_PER_MILE

function headingBetween(from: Coordinate, to: Coordinate) {
  const {east, north} = eastNorth(from, to)
  return (toDegrees(Math.atan2(east, north)) + 360) % 360
}

/** Every ninth street has no known limit. */
const toStreet = ({name, class: roadClass}: Road, index: number): Street => ({
  name,
  class: roadClass,
  postedSpeed: roadClass === 'street' && index % 9 === 4 ? 0 : POSTED_SPEEDS[roadClass],
})

function connect(from: Crossing, to: Crossing, street: Street) {
  from.stretches.push({
    to,
    street,
    heading: headingBetween(from, to),
    metres: metresBetween(from, to),
  })
}

function createRoads() {
  const crossings = new Map<string, Crossing>()
  const crossingAt = ([longitude, latitude]: readonly [number, number]) => {
    const key = `${longitude.toFixed(7)} ${latitude.toFixed(7)}`
    const known = crossings.get(key)
    if (known) return known
    const crossing: Crossing = {longitude, latitude, number: crossings.size, stretches: []}
    crossings.set(key, crossing)
    return crossing
  }
  for (const [index, road] of createCity().roads.entries()) {
    const street = toStreet(road, index)
    let before: Crossing | undefined
    for (const point of road.coordinates) {
      const crossing = crossingAt(point)
      if (before) {
        connect(before, crossing, street)
        connect(crossing, before, street)
      }
      before = crossing
    }
  }
  const [first, ...others] = crossings.values()
  if (!first) throw new Error('The city has no streets')
  return [first, ...others] as const
}

let network: ReturnType<typeof createRoads> | undefined

/** The street network, built when first asked for and the same for every service. */
export const roads = () => (network ??= createRoads())

/** Degrees: the side of the squares in which crossings are looked up. */
const SQUARE = 0.001
/** Metres, and less than a square is wide: what lies nearer is found in the squares around a place. */
const SURROUNDINGS = 80

const squareOf = (degrees: number) => Math.floor(degrees / SQUARE)
const nameSquare = (north: number, east: number) => `${north} ${east}`

let squares: Record<string, Crossing[]> | undefined

const sortIntoSquares = () =>
  groupBy(roads(), ({latitude, longitude}) => nameSquare(squareOf(latitude), squareOf(longitude)))

/** All crossings in the surroundings of a place, and some more. */
function crossingsAround({latitude, longitude}: Coordinate): Crossing[] {
  const known = (squares ??= sortIntoSquares())
  const around = [-1, 0, 1]
  return around.flatMap(north =>
    around.flatMap(
      east => known[nameSquare(squareOf(latitude) + north, squareOf(longitude) + east)] ?? [],
    ),
  )
}

export function nearestCrossing(place: Coordinate): Crossing {
  const nearestOf = (crossings: readonly Crossing[]) =>
    minBy(crossings, crossing => metresBetween(place, crossing))
  const nearby = nearestOf(crossingsAround(place))
  if (nearby && metresBetween(place, nearby) < SURROUNDINGS) return nearby
  return nearestOf(roads()) ?? roads()[0]
}

/** A place on a stretch, so many metres from its beginning. */
export type Position = {from: Crossing; stretch: Stretch; metres: number}

/** Metres: what lies this close to each other is at the same place. */
const SAME_PLACE = 1

/** Where a vehicle with this heading stands, if it was left on a street. */
export function findPosition(place: Coordinate, heading: number): Position {
  const positions = [nearestCrossing(place), ...crossingsAround(place)].flatMap(from =>
    from.stretches.map(stretch => {
      const {part, degrees} = approach(place, from, stretch.to)
      return {from, stretch, metres: part * stretch.metres, away: degrees * METRES_PER_DEGREE}
    }),
  )
  const shortest = Math.min(...positions.map(({away}) => away))
  const nearest = positions.filter(({away}) => away <= shortest + SAME_PLACE)
  const found = minBy(nearest, ({stretch}) => turnBetween(heading, stretch.heading))
  if (!found) throw new Error('A street leads nowhere')
  const {from, stretch, metres} = found
  return {from, stretch, metres}
}

/** Degrees, from 0 to 180. */
export const turnBetween = (from: number, to: number) => Math.abs(((to - from + 540) % 360) - 180)

const LOWEST_NUMBER = 100
const NUMBERS = 900
const positionOf = ({latitude, longitude}: Coordinate) =>
  Math.abs(latitude * 41_000 + longitude * 29_000)

/** The same place always has the same number. */
export const addressOn = (street: Street, place: Coordinate) =>
  `${LOWEST_NUMBER + (Math.round(positionOf(place)) % NUMBERS)} ${street.name}, Chicago, IL 60601, USA`

/** The house on one of the stretches that begin at the crossing, and no nearer to another one. */
export function findHouse(crossing: Crossing, number: number): Coordinate | undefined {
  if (number < LOWEST_NUMBER || number >= LOWEST_NUMBER + NUMBERS) return undefined
  const start = positionOf(crossing)
  const ahead = (((number - LOWEST_NUMBER - start) % NUMBERS) + NUMBERS) % NUMBERS
  for (const {to} of crossing.stretches) {
    const length = positionOf(to) - start
    const part = (length > 0 ? ahead : ahead - NUMBERS) / length
    if (part > 0.45) continue
    return {
      latitude: crossing.latitude + (to.latitude - crossing.latitude) * part,
      longitude: crossing.longitude + (to.longitude - crossing.longitude) * part,
    }
  }
  return undefined
}

export function addressAt(place: Coordinate) {
  const crossing = nearestCrossing(place)
  const stretch = minBy(crossing.stretches, ({to}) => approach(place, crossing, to).degrees)
  return stretch ? addressOn(stretch.street, place) : ''
}

/** The address as a text names it, without the country. */
export const describePlace = (place: Coordinate) => addressAt(place).replace(/, USA$/, '')

/** How far a place lies from the line between two others, in degrees of latitude, and next to which part of it. */
function approach(place: Coordinate, start: Coordinate, end: Coordinate) {
  const narrowing = Math.cos((start.latitude * Math.PI) / 180)
  const east = ({longitude}: Coordinate) => (longitude - start.longitude) * narrowing
  const north = ({latitude}: Coordinate) => latitude - start.latitude
  const along = east(place) * east(end) + north(place) * north(end)
  const part = Math.min(1, Math.max(0, along / (east(end) ** 2 + north(end) ** 2)))
  const degrees = Math.hypot(east(place) - part * east(end), north(place) - part * north(end))
  return {part, degrees}
}
