import {minBy, sortBy} from 'es-toolkit'

import type {Coordinate, MapPoint} from '@/components/Map/map.types'
import type {RoutePoint, TripSegment} from '@/state/trips/trip'

import {metresBetween} from '../markers/metresBetween'

/** The live end of a route has no posted speed. */
export type PointOnRoute = Coordinate & Partial<Omit<RoutePoint, keyof Coordinate>>

const isSamePlaceAndTime = (a: PointOnRoute, b: PointOnRoute | undefined) =>
  a.latitude === b?.latitude && a.longitude === b.longitude && a.timestamp === b.timestamp

/** All points of a coloured route in the order of time. Adjoining parts share a point. */
export function toPoints(
  segments: readonly TripSegment[],
  liveEnd: PointOnRoute | null,
): PointOnRoute[] {
  const reported = sortBy(
    segments.flatMap(({paths}) => paths.flat()),
    ['timestamp'],
  )
  return [...reported, ...(liveEnd ? [liveEnd] : [])].filter(
    (point, index, all) => !isSamePlaceAndTime(point, all[index - 1]),
  )
}

/** The point of a route that is nearest to a position, with the ones before and after it. */
export interface NearbyPoints<Point> {
  nearest: Point
  before?: Point
  after?: Point
}

export function findNearest(
  points: readonly PointOnRoute[],
  place: Coordinate,
): NearbyPoints<PointOnRoute> | null {
  const nearest = minBy(points, point => metresBetween(point, place))
  if (!nearest) return null
  const index = points.indexOf(nearest)
  return {nearest, before: points[index - 1], after: points[index + 1]}
}

/** In points of the screen: how far a press may be from the line. */
const REACH = 25

/** Whether a press belongs to the route, by the positions on the screen. */
export function isOnRoute(press: MapPoint, {after, before, nearest}: NearbyPoints<MapPoint>) {
  const isBesidePoint =
    Math.abs(press.x - nearest.x) <= REACH && Math.abs(press.y - nearest.y) <= REACH
  return (
    isBesidePoint ||
    [before, after].some(end => end !== undefined && distanceToLine(press, nearest, end) <= REACH)
  )
}

function distanceToLine(point: MapPoint, start: MapPoint, end: MapPoint) {
  const [across, down] = [end.x - start.x, end.y - start.y]
  const way = (point.x - start.x) * across + (point.y - start.y) * down
  const part = Math.max(0, Math.min(1, way / (across ** 2 + down ** 2 || 1)))
  return Math.hypot(point.x - start.x - part * across, point.y - start.y - part * down)
}
