import type {RoutePoint, TripSegment} from '@/state/trips/trip'

import {findNearest, isOnRoute, toPoints} from './routeHit'

const N = {x: 200, y: 200}
const west = {x: 0, y: 200}
const east = {x: 400, y: 200}
const south = {x: 200, y: 400}
const northWest = {x: 0, y: 0}

/** The road leads from the first position through N to the second one. */
test.each([
  ['beside a straight road', west, east, {x: 290, y: 220}, true],
  ['too far beside it', west, east, {x: 290, y: 230}, false],
  ['outside a right turn', west, south, {x: 217, y: 183}, true],
  ['within a right turn', west, south, {x: 180, y: 290}, true],
  ['between the two ways of a right turn', west, south, {x: 150, y: 250}, false],
  ['beside the way to a sharp turn', northWest, west, {x: 110, y: 80}, true],
  ['beside the way back from it', northWest, west, {x: 100, y: 220}, true],
  ['on a road that goes back where it came from', east, east, {x: 300, y: 210}, true],
  ['at the corner of the square around the point', west, east, {x: 224, y: 224}, true],
  ['beside the first stretch', undefined, south, {x: 180, y: 300}, true],
  ['before the first point', undefined, south, {x: 200, y: 170}, false],
  ['beyond the last point', west, undefined, {x: 230, y: 200}, false],
  ['at the only point', undefined, undefined, {x: 210, y: 190}, true],
  ['where the vehicle stood', N, N, {x: 230, y: 200}, false],
])('a press %s', (_, before, after, press, isHit) => {
  expect(isOnRoute(press, {nearest: N, before, after})).toBe(isHit)
})

const at = (second: number, latitude = second): RoutePoint => ({
  latitude,
  longitude: 0,
  actualSpeed: 30,
  postedSpeed: 25,
  heading: 0,
  timestamp: `2026-09-04T13:30:0${second}.000Z`,
})
const segment = (...paths: RoutePoint[][]): TripSegment => ({key: 'slow', color: 'red', paths})

test('the points of all colours are followed in the order of time, each of them once', () => {
  const {latitude, longitude, timestamp} = at(5)
  const points = toPoints(
    [segment([at(1), at(2)], [at(4), at(5)]), segment([at(2), at(3), at(4)])],
    {latitude, longitude, timestamp},
  )
  expect(points).toEqual([1, 2, 3, 4, 5].map(second => at(second)))
  expect(findNearest(points, {latitude: 2.9, longitude: 0.1})).toEqual({
    before: at(2),
    nearest: at(3),
    after: at(4),
  })
  expect(findNearest([], {latitude: 0, longitude: 0})).toBeNull()
})

test('a vehicle that stands still has reported several points', () => {
  expect(toPoints([segment([at(1, 7), at(2, 7)])], null)).toHaveLength(2)
})
