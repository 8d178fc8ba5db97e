import type {DeviceHealth} from '@/state/deviceHealth/actions'
import {shapeVehicle} from '@/state/vehicles/shapeVehicle'
import type {StatsDocument} from '@/state/vehicles/vehicleDocument'

import {vehicleStats} from './vehicleStats'

const imei = '350457790100018'
const here = {location: {value: {lat: 0, lon: 0}}}
const healthy: DeviceHealth = {imei, isHealthy: true, lastCheckIn: ''}

/** The condition and badge of each part, as text, and what a screen reader says instead. */
function read(stats: StatsDocument, health: DeviceHealth | undefined) {
  const told = vehicleStats(shapeVehicle({_id: 'V', imei, stats}), health)
  if (typeof told === 'string') return told
  return told
    .map(({part, condition, badge}) => {
      const sign = typeof badge === 'string' ? [badge] : [badge.text, badge.spoken]
      return [part, condition, ...sign].filter(Boolean).join(' ')
    })
    .join(', ')
}

const fuel = (value: number): StatsDocument => ({
  ...here,
  fuelLevel: {value},
  reportedPids: {value: ['fuelLevel']},
})

test.each<[string, StatsDocument, string]>([
  ['without a position', {battery: {status: 'low'}}, 'noPosition'],
  ['with a position alone', here, 'battery good tick, device good tick'],
  [
    'nearly empty',
    fuel(6),
    'fuel problem 5%, battery good tick, engine good tick, device good tick',
  ],
  ['half full', fuel(51), 'fuel good 50%, battery good tick, engine good tick, device good tick'],
  [
    'with a sensor that tells nothing',
    fuel(0),
    'battery good tick, engine good tick, device good tick',
  ],
  [
    'with a weak battery',
    {...here, battery: {status: 'low'}},
    'battery attention ! low, device good tick',
  ],
  [
    'with a dying battery',
    {...here, battery: {status: 'shutdown'}},
    'battery problem ! critically low, device good tick',
  ],
  [
    'with trouble codes',
    {
      ...here,
      reportedPids: {value: ['rpm']},
      mil: {qualifiedDtcList: [{code: 'P0420'}, {code: 'P1A13'}]},
    },
    'battery good tick, engine attention 2, device good tick',
  ],
])('a vehicle %s', (_, stats, expected) => {
  expect(read(stats, healthy)).toBe(expected)
})

test.each<[string, DeviceHealth | undefined, string]>([
  ['that nobody has asked about', undefined, 'device unknown busy'],
  ['that has never reported', {imei, notFound: true}, 'device unknown question'],
  ['that is not well', {...healthy, isHealthy: false}, 'device problem cross'],
])('a device %s', (_, health, expected) => {
  expect(read(here, health)).toContain(expected)
})

test('a vehicle of which only a list has told', () => {
  const listed = {...shapeVehicle({_id: 'V', imei}), deviceIsProvisioning: undefined}
  expect(vehicleStats(listed, healthy)).toBe('awaited')
})

test('a vehicle without a device', () => {
  expect(vehicleStats(shapeVehicle({_id: 'V'}), undefined)).toBe('noDevice')
})
