import {milesBetween} from '../city/roads'
import type {Coordinate, RoutePoint, Trip, TripSummary} from '../types'
import {findDrivingEvents, findFastest} from './drivingEvents'
import {lastPoint, type TripRecord} from './TripRecord'

/** miles on a gallon */
const FUEL_ECONOMY = 27.4

const coordinateOf = ({latitude, longitude}: Coordinate): Coordinate => ({latitude, longitude})
const round = (value: number, digits = 2) => Number(value.toFixed(digits))

export function boundsOf(points: readonly Coordinate[]) {
  const box = {minLat: 90, maxLat: -90, minLon: 180, maxLon: -180}
  for (const {latitude, longitude} of points) {
    box.minLat = Math.min(box.minLat, latitude)
    box.maxLat = Math.max(box.maxLat, latitude)
    box.minLon = Math.min(box.minLon, longitude)
    box.maxLon = Math.max(box.maxLon, longitude)
  }
  return box
}

function milesAlong(points: RoutePoint[]) {
  let miles = 0
  let before: RoutePoint | undefined
  for (const point of points) {
    if (before) miles += milesBetween(before, point)
    before = point
  }
  return miles
}

export type Colouring = Pick<TripSummary, 'bands' | 'speedLimits' | 'route'>

/** One trip up to a moment, or as a whole; without its events, which depend on who reads them. */
export function describeTrip(
  trip: TripRecord,
  colour: (points: RoutePoint[]) => Colouring,
  until = Number.POSITIVE_INFINITY,
): Omit<Trip, 'events'> {
  const shown = trip.points.filter(point => Date.parse(point.timestamp) <= until)
  const [start] = trip.points
  const points = shown.length > 0 ? shown : [start]
  const isWhole = points.length === trip.points.length
  const vehicle = points.at(-1) ?? start
  const end = lastPoint(trip)
  const {hardAccelerationEvents, hardBrakingEvents, idleEvents, idlingTime} =
    findDrivingEvents(points)
  const maxSpeed = findFastest(points)
  const miles = isWhole ? trip.miles : milesAlong(points)
  const finishedAt = isWhole && trip.end ? trip.end.timestamp : vehicle.timestamp
  const tripTime = (Date.parse(finishedAt) - Date.parse(start.timestamp)) / 1000
  const movingTime = tripTime - idlingTime / 1000
  const box = boundsOf(points)

  return {
    id: trip._id,
    vehicleId: trip.vehicleId,
    inProgress: trip.end === undefined,
    lastUpdated: trip.lastUpdated,
    start: {timestamp: start.timestamp, ...trip.start},
    ...(trip.end && {end: trip.end}),
    tripDistance: round(miles),
    speedMetrics: {tripDistance: round(miles)},
    tripTime: Math.round(tripTime),
    totalIdlingTime: Math.round(idlingTime / 1000),
    ...(tripTime > 0 && {efficiency: round((movingTime / tripTime) * 100, 1)}),
    maxSpeed: maxSpeed?.value ?? 0,
    averageMovingSpeed: movingTime > 0 ? round((miles / movingTime) * 3600, 1) : 0,
    averageOverallSpeed: tripTime > 0 ? round((miles / tripTime) * 3600, 1) : 0,
    fuelConsumed: round(miles / FUEL_ECONOMY, 3),
    fuelEconomy: FUEL_ECONOMY,
    hardAccelerationCounts: hardAccelerationEvents.length,
    hardBrakingCounts: hardBrakingEvents.length,
    idleCounts: idleEvents.length,
    summary: {
      ...colour(points),
      bounds: [
        {latitude: box.minLat, longitude: box.minLon},
        {latitude: box.maxLat, longitude: box.maxLon},
      ],
      startCoordinate: coordinateOf(start),
      startHeading: start.heading,
      ...(trip.end && {endCoordinate: coordinateOf(end), endHeading: end.heading}),
      vehicleCoordinate: coordinateOf(vehicle),
      vehicleHeading: vehicle.heading,
      lastMovingSpeed: vehicle.actualSpeed,
      ...(maxSpeed && {maxSpeed}),
      idleEvents,
      hardAccelerationEvents,
      hardBrakingEvents,
    },
  }
}

export const plainRoute = (points: RoutePoint[]): Colouring => ({route: points.map(coordinateOf)})
