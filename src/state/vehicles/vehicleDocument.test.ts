import {shapeVehicle} from './shapeVehicle'
import {VehicleDocument} from './vehicleDocument'

const reminder = {
  name: 'Plates',
  set_at: '2024-01-01T00:00:00.000Z',
  event_at: '2025-01-01T00:00:00.000Z',
  active: true,
  lead_value: 2,
  lead_period: 'week',
} as const
const fix = {
  geometry: {coordinates: [-87, 41]},
  properties: {heading: 90, speed: 30, timestamp: '2024-03-05T14:00:00.000Z'},
} as const

const whole = {
  _id: 'a1',
  nickName: 'Blue Comet',
  model: {year: 2019, make: 'Ford', name: 'F-150'},
  imei: {imei: '123', subscription: {status: 'active'}},
  unviewedMessageCounts: {drive: 2},
  reminders: {plates: reminder},
  stats: {
    lastUpdated: '2024-03-05T14:00:00.000Z',
    location: {value: {lat: 41, lon: -87, heading: 90, address: null}},
    locationHistory: {value: [fix]},
    mil: {qualifiedDtcList: [{code: 'P0420', name: ['Catalyst']}]},
  },
}

test('a vehicle as the service describes it stays the same record', () => {
  expect(VehicleDocument({...whole, imei: '123'})?.stats).toBe(whole.stats)
  expect(VehicleDocument(whole)).toBe(whole)
})

test.each<{told: object; read: object}>([
  {told: {nickName: {}, vin: []}, read: {nickName: undefined, vin: undefined}},
  {told: {nickName: 7, model: {year: '2019'}}, read: {nickName: '7', model: {year: 2019}}},
  {told: {avatar: {templateUrl: '/suv'}}, read: {avatar: {templateUrl: '/suv'}}},
  {told: {model: 'Ford', reminders: 'none'}, read: {model: undefined, reminders: undefined}},
  {told: {imei: {imei: ['1']}}, read: {imei: {imei: undefined}}},
  {
    told: {reminders: {plates: reminder, gone: null, late: {...reminder, lead_value: {}}}},
    read: {reminders: {plates: reminder, late: {...reminder, lead_value: undefined}}},
  },
  {
    told: {stats: {mil: {qualifiedDtcList: [{code: null, name: ['Catalyst']}]}}},
    read: {stats: {mil: {qualifiedDtcList: [{name: ['Catalyst']}]}}},
  },
  {
    told: {stats: {location: {value: {heading: 'north'}}, locationHistory: {value: [1, fix]}}},
    read: {stats: {location: {value: {heading: undefined}}, locationHistory: {value: [fix]}}},
  },
])('of $told the vehicle keeps $read', ({told, read}) => {
  const document = VehicleDocument({...whole, ...told})!
  expect(JSON.parse(JSON.stringify(document))).toEqual({...whole, ...read})
  expect(() => shapeVehicle(document)).not.toThrow()
})
