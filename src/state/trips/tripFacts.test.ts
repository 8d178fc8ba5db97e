import type {CondensedTrip} from '../tripDays/tripRows'
import type {Trip} from './trip'
import {readTrip} from './tripFacts'

const started = '2026-09-04T13:30:00Z'
const ended = '2026-09-04T14:10:00Z'

const listed: CondensedTrip = {
  _id: 'trip',
  vehicleId: 'car',
  start: {
    timeStamp: started,
    timeZone: '-0500',
    location: {address: '1 Main St', gps: {lat: 41, lon: -87, heading: 90}},
  },
  end: {timeStamp: ended, timeZone: '-0500', location: {address: '2 Main St'}},
  speedMetrics: {tripDistance: 7},
}

const whole = {
  start: {timestamp: started, utcOffset: '-0500', address: '1 Main Street'},
  speedMetrics: {tripDistance: 7.2},
  lastUpdated: ended,
} as Trip

test('a trip is shown from the list until it is loaded', () => {
  expect(readTrip(undefined, listed)).toMatchObject({
    startedAt: started,
    endedAt: ended,
    isInProgress: false,
    utcOffset: '-0500',
    miles: 7,
    start: {address: '1 Main St', coordinate: {latitude: 41, longitude: -87}, heading: 90},
    end: {address: '2 Main St', coordinate: undefined},
  })
})

test('what the loaded trip lacks comes from the list', () => {
  const summary = {startCoordinate: {latitude: 41.5, longitude: -87.5}, startHeading: 0}
  expect(readTrip({...whole, summary} as Trip, listed)).toMatchObject({
    endedAt: ended,
    miles: 7.2,
    start: {address: '1 Main Street', coordinate: summary.startCoordinate, heading: 0},
    end: {address: '2 Main St'},
  })
})

test('a trip without an end is in progress, and one that nobody knows is not', () => {
  expect(readTrip(whole, undefined).isInProgress).toBe(true)
  expect(readTrip(undefined, undefined).isInProgress).toBe(false)
})
