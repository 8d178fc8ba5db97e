import {roads} from '../city/roads'
import {createDriver, type Measurement} from '../driving/driver'
import {createIds, pick, type Random} from '../service/random'
import type {Coordinate} from '../types'
import {addFix, endTrip, startTrip} from './recording'
import type {TripRecord} from './TripRecord'

const MINUTE = 60_000
/** Within this time a driver gets to any place in the city. */
const ACROSS_THE_CITY = 20 * MINUTE
/** Miles before the first recorded trip. */
const FIRST_ODOMETER = 18_240

/** After these minutes the driver heads for the place at which the journey ends, if it is a certain one. */
export type Journey = {start: number; minutes: number; to?: Coordinate}

export type History = {
  trips: TripRecord[]
  /** Where the vehicle stands after the last trip, and what its odometer shows. */
  place: Measurement
  odometer: number
}

/** A vehicle's former trips: each begins where the last one ended. */
export function recordTrips(
  random: Random,
  {vehicleId, intervalMs}: {vehicleId: string; intervalMs: number},
  journeys: readonly Journey[],
): History {
  const createId = createIds(random)
  let place = createDriver(random, pick(random, roads())).measure()
  let odometer = FIRST_ODOMETER
  const trips = journeys.map(({start, minutes, to}) => {
    const driver = createDriver(random, place)
    const trip = startTrip({
      _id: createId(),
      vehicleId,
      odometer: Math.round(odometer),
      measurement: driver.measure(),
      time: start,
    })
    const planned = start + minutes * MINUTE
    let time = start
    const driveUntil = (end: number) => {
      while (time + intervalMs <= end && !driver.hasArrived()) {
        time += intervalMs
        addFix(trip, driver.advance(intervalMs / 1000), time)
      }
    }
    driveUntil(planned)
    if (to) {
      driver.headFor(to)
      driveUntil(planned + ACROSS_THE_CITY)
    }
    endTrip(trip, time)
    place = driver.measure()
    odometer += trip.miles
    return trip
  })
  return {trips, place, odometer}
}

/** Hours of the day at which people drive, with the minutes that the way takes. */
type Habit = {hour: number; minutes: number}[]
const HABITS: [Habit, ...Habit[]] = [
  [
    {hour: 7.6, minutes: 22},
    {hour: 17.4, minutes: 26},
  ],
  [
    {hour: 8.1, minutes: 14},
    {hour: 12.3, minutes: 8},
    {hour: 16.8, minutes: 19},
  ],
  [{hour: 10.5, minutes: 35}],
  [
    {hour: 9.2, minutes: 12},
    {hour: 11, minutes: 6},
    {hour: 13.7, minutes: 9},
    {hour: 18.5, minutes: 24},
  ],
]

/** The journeys of one day, which begins at `midnight`. */
export const journeysOfDay = (random: Random, midnight: number): Journey[] =>
  pick(random, HABITS).map(({hour, minutes}) => ({
    start: midnight + Math.round(hour * 60 + random() * 20) * MINUTE,
    minutes: minutes + Math.floor(random() * 5),
  }))
