import {toIso} from '../service/clock'
import {localDay, offsetAt} from '../service/localTime'
import type {CondensedTrip, RoutePoint, TripDay, TripEnd} from '../types'
import {boundsOf} from './summary'
import {lastPoint, type TripRecord} from './TripRecord'

const MONTHS =
  'January February March April May June July August September October November December'.split(' ')

export const startOf = (trip: TripRecord) => Date.parse(trip.points[0].timestamp)
const newestFirst = (one: TripRecord, other: TripRecord) => startOf(other) - startOf(one)

const toTripEnd = (point: RoutePoint, time: string, address: string): TripEnd => ({
  timeStamp: time,
  timeZone: offsetAt(Date.parse(time)),
  location: {address, gps: {lat: point.latitude, lon: point.longitude, heading: point.heading}},
})

const condense = (trip: TripRecord): CondensedTrip => ({
  _id: trip._id,
  vehicleId: trip.vehicleId,
  start: toTripEnd(trip.points[0], trip.points[0].timestamp, trip.start.address),
  ...(trip.end && {end: toTripEnd(lastPoint(trip), trip.end.timestamp, trip.end.address)}),
  speedMetrics: {tripDistance: Number(trip.miles.toFixed(2))},
  tagIds: trip.tagIds,
  impactIds: trip.impactIds,
  ...(trip.lacks !== 'bounds' && {bounds: boundsOf(trip.points)}),
  lastUpdated: {timeStamp: trip.lastUpdated},
})

/** The months with trips, newest first; a trip belongs to the day on which it began. */
export function monthsWithTrips(trips: TripRecord[], offsetMinutes: number) {
  const months = new Map<string, {month: number; year: number; label: string}>()
  for (const trip of trips.toSorted(newestFirst)) {
    const {month, year} = localDay(startOf(trip), offsetMinutes)
    const label = `${MONTHS[month]} ${year}`
    months.set(label, {month: month + 1, year, label})
  }
  return [...months.values()]
}

/** The days of one month, newest first. `month` counts from 0. */
export function daysOfMonth(
  trips: TripRecord[],
  {year, month, offsetMinutes}: {year: number; month: number; offsetMinutes: number},
): TripDay[] {
  const days = new Map<number, TripRecord[]>()
  for (const trip of trips.toSorted(newestFirst)) {
    const day = localDay(startOf(trip), offsetMinutes)
    if (day.year !== year || day.month !== month) continue
    days.set(day.startsAt, [...(days.get(day.startsAt) ?? []), trip])
  }
  return [...days].map(([startsAt, ofDay]) => {
    // Never a plain number: the application distinguishes days from other rows by the length of their ids.
    const id = `day-${toIso(startsAt + offsetMinutes * 60_000).slice(0, 10)}`
    const isMeasured = ofDay.every(trip => trip.lacks !== 'distance')
    const miles = ofDay.reduce((sum, trip) => sum + trip.miles, 0)
    return {
      key: id,
      id,
      date: toIso(startsAt),
      ...(isMeasured && {distance: Number(miles.toFixed(2))}),
      tagIds: [...new Set(ofDay.flatMap(trip => trip.tagIds))],
      hasImpactEvent: ofDay.some(trip => trip.impactIds.length > 0),
      trips: ofDay.map(condense),
    }
  })
}
