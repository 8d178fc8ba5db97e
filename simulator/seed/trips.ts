import {DateTime} from 'luxon'

import {CITY_TIME_ZONE} from '../city/city'
import type {Vehicle} from '../service/data'
import {createNamedRandom} from '../service/random'
import type {Service} from '../service/Service'
import {type History, type Journey, journeysOfDay, recordTrips} from '../trips/history'
import type {TripRecord} from '../trips/TripRecord'
import type {Coordinate, Stats} from '../types'
import {seededTags} from './people'

const MINUTE = 60_000
/** Drives that are still going on at the start began less than this ago. */
const KEPT_FREE = 90 * MINUTE

/** Midnights, oldest first: this month, the last one, and one three months ago with a gap before it. */
function drivingDays(now: number, daysApart: number): DateTime[] {
  const today = DateTime.fromMillis(now, {zone: CITY_TIME_ZONE}).startOf('day')
  const withoutTrips = today.minus({months: 2}).startOf('month')
  const first = today.minus({months: 3}).startOf('month')
  const days: DateTime[] = []
  for (let day = today; day >= first; day = day.minus({days: daysApart})) {
    if (!day.hasSame(withoutTrips, 'month')) days.unshift(day)
  }
  return days
}

/** Begins in one month and ends in the next. */
const overMidnight = (now: number): Journey => ({
  start: DateTime.fromMillis(now, {zone: CITY_TIME_ZONE})
    .startOf('month')
    .minus({minutes: 12})
    .toMillis(),
  minutes: 25,
})

export type Habit = {
  intervalMs: 5000 | 15000
  daysApart: number
  /** Without it, the vehicle is driven here and there. */
  commute?: {home: Coordinate; work: Coordinate}
}

/** Out on Fridays and Saturdays, until a curfew has begun. */
const NIGHT_OUT = {hour: 22.3, minutes: 14}

/** After that, whoever has left only once that day comes back. */
const STAY = 180 * MINUTE
/** The part of the time that goes by before the driver heads for where he has to be. */
const DETOUR = 0.3

/** The first journey of a workday leads to work, and the last one home. */
function withCommute(
  journeys: Journey[],
  day: DateTime,
  {home, work}: NonNullable<Habit['commute']>,
): Journey[] {
  const [first, ...others] = journeys
  if (!first) return []
  const way = (to: Coordinate, {start, minutes}: Journey) => ({
    start,
    minutes: Math.round(minutes * DETOUR),
    to,
  })
  const last = others.pop() ?? {...first, start: first.start + STAY}
  const start = day.plus({hours: NIGHT_OUT.hour}).toMillis()
  return [
    day.weekday <= 5 ? way(work, first) : first,
    ...others,
    way(home, last),
    ...(day.weekday === 5 || day.weekday === 6
      ? [{start, minutes: NIGHT_OUT.minutes, to: home}]
      : []),
  ]
}

/** Kept, because recording takes longer than the rest of the seed and gives the same result on the same day. */
const recorded = new Map<string, {journeys: string; history: History}>()

function recall(vehicleId: string, habit: Habit, now: number): History {
  const random = createNamedRandom(vehicleId)
  const journeys = drivingDays(now, habit.daysApart)
    .flatMap(day => {
      const ofDay = journeysOfDay(random, day.toMillis())
      return habit.commute ? withCommute(ofDay, day, habit.commute) : ofDay
    })
    .concat({...overMidnight(now), ...(habit.commute && {to: habit.commute.home})})
    .filter(({start, minutes}) => start + minutes * MINUTE < now - KEPT_FREE)
    .sort((one, other) => one.start - other.start)
  const key = JSON.stringify(journeys)
  const known = recorded.get(vehicleId)
  const history =
    known?.journeys === key
      ? known.history
      : recordTrips(random, {vehicleId, intervalMs: habit.intervalMs}, journeys)
  recorded.set(vehicleId, {journeys: key, history})
  // Only the points stay as they were recorded: all else belongs to one start of the service.
  const trips = history.trips.map(trip => ({...trip, tagIds: [], impactIds: [], news: []}))
  return {...history, trips}
}

/** Records the past trips of a vehicle and leaves it where the last one ended. */
export function seedTrips({data, clock}: Service, vehicle: Vehicle, habit: Habit): TripRecord[] {
  const {trips, place, odometer} = recall(vehicle._id, habit, clock.now())
  for (const trip of trips) data.trips.set(trip._id, trip)
  const last = trips.at(-1)
  if (!last?.end) return trips
  const {latitude, longitude, heading} = place
  const lastUpdated = last.end.timestamp
  const movement: Partial<Stats> = {
    isRunning: false,
    localOffset: last.start.utcOffset,
    location: {lastUpdated, value: {lat: latitude, lon: longitude, heading, address: null}},
    locationHistory: {lastUpdated, value: []},
    speed: {value: 0},
    odometer: {...vehicle.stats?.odometer, computed: Number(odometer.toFixed(3))},
    deviceInformation: {realTimeDataIntervalMs: habit.intervalMs},
    lastUpdated,
  }
  vehicle.stats = {...vehicle.stats, ...movement}
  return trips
}

/** Gives some trips special features, each on a day of its own where there are enough. */
export function markTrips(trips: TripRecord[]) {
  const [tagged, unframed, unmeasured] = [trips.at(-3), trips.at(-7), trips.at(-12)]
  if (tagged) tagged.tagIds = [seededTags.business, seededTags.school]
  if (unframed) unframed.lacks = 'bounds'
  if (unmeasured) unmeasured.lacks = 'distance'
  for (const trip of trips.slice(0, -20).filter((_, index) => index % 4 === 0)) {
    trip.tagIds = [seededTags.business]
  }
}
