import {shapeVehicle} from '@/state/vehicles/shapeVehicle'
import type {StatsDocument} from '@/state/vehicles/vehicleDocument'

import {vehicleStatus} from './vehicleStatus'

const NOW = '2026-09-04T20:30:25Z'
const minutesAgo = (minutes: number) => new Date(Date.parse(NOW) - minutes * 60_000).toISOString()

beforeEach(() => jest.useFakeTimers({now: new Date(NOW)}))
afterEach(() => jest.useRealTimers())

const place = {lat: 41.5, lon: 0}
const parked = (value: {address?: string; lat?: number; lon?: number}): StatsDocument => ({
  isRunning: false,
  localOffset: '-0500',
  location: {lastUpdated: NOW, value},
})
const driving = (minutes: number): StatsDocument => ({
  ...parked(place),
  isRunning: true,
  lastUpdated: minutesAgo(minutes),
})

test.each<[string, StatsDocument, string]>([
  [
    'parked',
    parked({...place, address: '682 Poplar Ave, Chicago, usa '}),
    'parked: Parked, Today at 3:30:25 PM, 682 Poplar Ave, Chicago',
  ],
  [
    'parked at no address',
    parked({...place, address: ''}),
    'parked: Parked, Today at 3:30:25 PM, 41.5, 0',
  ],
  ['parked, for all one knows', {isRunning: false}, 'parked: Parked, Location unknown'],
  ['driving', driving(5), 'ON_SCHEDULE: Driving, Updated at 3:30:25 PM'],
  ['driving without a report', {isRunning: true}, 'ON_SCHEDULE: Driving'],
  ['late', driving(6), 'DELAYED: Driving, Updated at 3:30:25 PM, Delayed'],
  ['silent', driving(16), 'STOPPED: Updates stopped, Today at 3:30:25 PM, Details'],
])('a vehicle that is %s', (_, stats, expected) => {
  const {state, title, time, detail, hint} = vehicleStatus(shapeVehicle({_id: 'V', stats}))!
  const texts = [title, time, detail, hint].filter(Boolean)
  expect(`${state}: ${texts.join(', ')}`).toBe(expected)
})

test('a vehicle that has never reported whether it is running has no status', () => {
  expect(vehicleStatus(shapeVehicle({_id: 'V', stats: {}}))).toBeNull()
})
