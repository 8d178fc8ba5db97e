import {addressAt, milesBetween} from '../city/roads'
import type {Measurement} from '../driving/driver'
import {toIso} from '../service/clock'
import {offsetAt} from '../service/localTime'
import type {RoutePoint} from '../types'
import {lastPoint, type TripRecord} from './TripRecord'

const toRoutePoint = (
  {speed, postedSpeed, heading, latitude, longitude}: Measurement,
  time: number,
): RoutePoint => ({
  latitude,
  longitude,
  heading,
  postedSpeed,
  actualSpeed: speed,
  timestamp: toIso(time),
})

type Start = {
  _id: string
  vehicleId: string
  odometer: number
  measurement: Measurement
  time: number
}

export function startTrip({_id, vehicleId, odometer, measurement, time}: Start): TripRecord {
  return {
    _id,
    vehicleId,
    points: [toRoutePoint(measurement, time)],
    miles: 0,
    start: {address: addressAt(measurement), odometer, utcOffset: offsetAt(time)},
    lastUpdated: toIso(time),
    tagIds: [],
    impactIds: [],
    news: [],
    pointsTold: 0,
  }
}

export function addFix(trip: TripRecord, measurement: Measurement, time: number) {
  const point = toRoutePoint(measurement, time)
  trip.miles += milesBetween(lastPoint(trip), point)
  trip.points.push(point)
  trip.lastUpdated = point.timestamp
}

export function endTrip(trip: TripRecord, time: number) {
  trip.end = {timestamp: toIso(time), address: addressAt(lastPoint(trip))}
  trip.lastUpdated = trip.end.timestamp
}
