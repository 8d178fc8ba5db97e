import {createDriver, type Measurement} from '../city/driver'
import {roads} from '../city/roads'
import {createIds, pick, type Random} from '../service/random'
import {addFix, endTrip, startTrip} from './recording'
import type {TripRecord} from './TripRecord'

const MINUTE = 60_000
/** Miles before the first recorded trip. */
const FIRST_ODOMETER = 18_240

type Journey = {start: number; minutes: number}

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
  const driver = createDriver(random, pick(random, roads()))
  let odometer = FIRST_ODOMETER
  const trips = journeys.map(({start, minutes}) => {
    const trip = startTrip({
      _id: createId(),
      vehicleId,
      address: driver.address(),
      odometer: Math.round(odometer),
      measurement: driver.measure(),
      time: start,
    })
    const end = start + minutes * MINUTE
    for (let time = start + intervalMs; time <= end; time += intervalMs) {
      addFix(trip, driver.advance(intervalMs / 1000), time)
    }
    endTrip(trip, driver.address(), end)
    odometer += trip.miles
    return trip
  })
  return {trips, place: driver.measure(), odometer}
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
