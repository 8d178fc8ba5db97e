import {createPreferredUnits} from '@/state/preferredUnits/preferredUnits'
import type {Trip, TripSummary} from '@/state/trips/trip'

import {readOdometer} from './readOdometer'
import {toTripCards} from './tripCards'

const bare = {id: 't', tripTime: 59, inProgress: false} as Trip
const imperial = createPreferredUnits()
const metric = createPreferredUnits('metric', 'l100km')

const readCards = (trip: Partial<Trip>, units = imperial) =>
  Object.fromEntries(
    toTripCards({...bare, ...trip}, 31.6, units).flatMap(({rows, title}) =>
      rows.map(({figure, label}) => [`${title}: ${label}`, figure]),
    ),
  )

test.each<[string, Partial<Trip>, Record<string, string>]>([
  ['nothing but its time', {}, {}],
  ['a whole distance', {tripDistance: 1.04}, {'Drive: Distance': '1 miles'}],
  ['an hour and more', {tripTime: 3900}, {'Drive: Time': '1 hour 5 minutes'}],
  ['more than a day', {tripTime: 90_060}, {'Drive: Time': '25 hours 1 minute'}],
  ['halves', {efficiency: 9.25}, {'Drive: Efficiency': '9.3%'}],
  ['its progress', {inProgress: true}, {'Speed: Last Moving Speed': '32 mph'}],
  [
    'a top speed that the summary knows better',
    {maxSpeed: 50, summary: {maxSpeed: {value: 61}} as TripSummary},
    {'Speed: Max Speed': '61 mph'},
  ],
  [
    'habits, counted or to be counted',
    {
      hardBrakingCounts: 0,
      summary: {hardAccelerationEvents: [{}], idleEvents: [{}, {}]} as unknown as TripSummary,
    },
    {
      'Habits: Hard Braking': '0 times',
      'Habits: Rapid Acceleration': '1 time',
      'Habits: Idle': '2 times',
    },
  ],
])('a trip tells of %s', (_, trip, figures) => {
  expect(readCards(trip)).toEqual({'Drive: Time': '0 minutes', ...figures})
})

test('figures are shown in the units of the user', () => {
  const trip = {tripDistance: 1.04, maxSpeed: 60, fuelConsumed: 1, fuelEconomy: 30}
  expect(readCards(trip, metric)).toMatchObject({
    'Drive: Distance': '1.7 kilometers',
    'Speed: Max Speed': '97 km/h',
    'Fuel: Fuel Used': '3.79 liters',
    'Fuel: Fuel Economy': '7.8 l/100km',
  })
})

test.each([
  [{odometerOffset: 1000}, 234.4, {start: '1,234 mi', end: '1,245 mi'}],
  [{odometerOffset: 1000, isTrueVehicleOdometer: true}, 234.4, {start: '234 mi', end: '245 mi'}],
  [{odometerOffset: 1000}, 0, {start: '0 mi', end: '10 mi'}],
  [undefined, undefined, undefined],
])('the odometer %j of a vehicle makes %p miles %j', (odometer, reading, told) => {
  const start = {timestamp: '', utcOffset: '', odometer: reading}
  expect(readOdometer({start, tripDistance: 10.2}, odometer, imperial)).toEqual(told)
})
