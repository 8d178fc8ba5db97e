/*
 * Checks how a service document becomes a vehicle, and how the age of a report becomes a
 * communication status. Each document passes through the VehicleDocument reader before
 * shapeVehicle, as it does in updateVehicle. The clock stands still at NOW in every test, so ages
 * can be exact to the millisecond. The last group also sets the server date, to show that the
 * phone's own clock is not what counts.
 */
import {setServerDate} from '../serverClock/serverClock'
import {getCommunicationStatus} from './communicationStatus'
import {shapeVehicle} from './shapeVehicle'
import type {Vehicle} from './vehicle'
import {VehicleDocument} from './vehicleDocument'

/**
 * The trailing Z makes this the same instant in whatever time zone the tests run.
 */
const NOW = Date.parse('2024-03-05T14:00:00.000Z')

/** The vehicle that follows from what the service says about it. */
const shape = (document: object) => shapeVehicle(VehicleDocument({_id: 'a1', ...document})!)

beforeEach(() => jest.useFakeTimers({now: NOW}))

// The three roadside rows show that assistance takes both a member number and a paid subscription:
// "m1" with "changeProcessing" has it, while an empty number or "cancelled" does not. The member
// number is passed on in either case.
test.each<{name: string; document: object; shaped: Partial<Vehicle>}>([
  {
    name: 'an empty nickname',
    document: {nickName: '', model: {year: 2019, make: 'Ford', name: 'F-150'}},
    shaped: {displayName: '2019 Ford F-150', model: 'F-150'},
  },
  {
    name: 'a model without its year',
    document: {model: {make: 'Saab', name: '900'}},
    shaped: {displayName: 'Saab 900'},
  },
  {
    name: 'neither name nor model',
    document: {vin: 'WGNM35AAAAA500707'},
    shaped: {displayName: 'WGNM35AAAAA500707', vinDecodable: true},
  },
  {
    name: 'a device told by its number',
    document: {imei: '123'},
    shaped: {imei: '123', hasRoadsideAssistance: false},
  },
  ...[
    {status: 'changeProcessing', memberNumber: 'm1', hasRoadsideAssistance: true},
    {status: 'changeProcessing', memberNumber: '', hasRoadsideAssistance: false},
    {status: 'cancelled', memberNumber: 'm1', hasRoadsideAssistance: false},
  ].map(({status, memberNumber, hasRoadsideAssistance}) => ({
    name: `member "${memberNumber}" with a subscription that is ${status}`,
    document: {imei: {imei: '123', roadSide: {memberNumber}, subscription: {status}}},
    shaped: {imei: '123', hasRoadsideAssistance, roadSide: {memberNumber}},
  })),
  {
    name: 'no insurance and no readings',
    document: {insurance: null},
    shaped: {
      insurance: {},
      renewals: {},
      coordinate: undefined,
      fuelLevel: null,
      qualifiedDtcList: [],
      reportedPids: [],
      communicationStatus: null,
      batteryInfo: {status: 'normal', humanStatus: 'All Good'},
      realTimeDataIntervalMs: 15_000,
    },
  },
  {
    name: 'a renewal and an insurance',
    document: {
      reminders: {r7: reminder('plates')},
      insurance: {company: 'Acme', policy_number: 'p1', reminder: reminder('insurance')},
    },
    shaped: {
      renewals: {r7: {id: 'r7', ...shapedReminder('plates')}},
      insurance: expect.objectContaining({
        company: 'Acme',
        policyNumber: 'p1',
        reminder: shapedReminder('insurance'),
      }),
    },
  },
  ...(['SUCCESS', 'DONE'] as const).map(step => ({
    name: `a device at ${step}`,
    document: {deviceProvisioning: {_id: 'd1', step}},
    shaped: {deviceIsProvisioning: step === 'SUCCESS'},
  })),
])('a vehicle with $name', ({document, shaped}) => {
  // Compares just the members that a row names, so rows need not repeat the id, the source
  // document or unrelated defaults.
  expect(shape(document)).toMatchObject(shaped)
})

/**
 * The table above calls this while the module loads, which works because function declarations are
 * hoisted; a const arrow function in this place would throw.
 */
function reminder(name: string) {
  const times = {set_at: '2024-01-01T00:00:00.000Z', event_at: '2025-01-01T00:00:00.000Z'}
  return {name, ...times, active: true, lead_value: 2, lead_period: 'week' as const}
}
/**
 * What shapeReminder makes of reminder() with the same name. The times and lead values must stay
 * equal in both. Status is listed as undefined because the key is written even when the reminder
 * has none.
 */
function shapedReminder(name: string) {
  const times = {setAt: '2024-01-01T00:00:00.000Z', eventAt: '2025-01-01T00:00:00.000Z'}
  return {
    name,
    ...times,
    active: true,
    leadValue: 2,
    leadPeriod: 'week' as const,
    status: undefined,
  }
}

// Fuel levels go to the nearest step of five: 2.4 / 5 = 0.48 rounds to 0, 2.5 / 5 = 0.5 rounds up
// to 5, and 97.5 gives 100. A reading of exactly 0 becomes null, but 1 becomes 0. Latitude and
// longitude 0 are a real position, whereas a latitude alone is none.
test.each<{stats: object | null; shaped: Partial<Vehicle>}>([
  ...[
    [0, null],
    [1, 0],
    [2.4, 0],
    [2.5, 5],
    [52, 50],
    [97.5, 100],
  ].map(([value, fuelLevel]) => ({stats: {fuelLevel: {value}}, shaped: {fuelLevel}})),
  ...(
    [
      ['shutdown', 'critical', 'Needs Attention'],
      ['low', 'low', 'Possible Problem'],
      ['fine', 'normal', 'All Good'],
    ] as const
  ).map(([word, status, humanStatus]) => ({
    stats: {battery: {status: word}},
    shaped: {batteryInfo: {status, humanStatus}},
  })),
  {
    stats: {location: {value: {lat: 0, lon: 0}}},
    shaped: {coordinate: {latitude: 0, longitude: 0}},
  },
  {stats: {location: {value: {lat: 41}}}, shaped: {coordinate: undefined}},
  {stats: {location: {value: null}, speed: {value: 3}}, shaped: {coordinate: undefined, speed: 3}},
  {stats: null, shaped: {coordinate: undefined, speed: undefined}},
  {
    stats: {
      locationHistory: {
        value: [
          {
            geometry: {coordinates: [-87, 41]},
            properties: {heading: 90, speed: 30, timestamp: '2024-03-05T13:59:00.000Z'},
          },
        ],
      },
    },
    shaped: {
      locationHistory: [
        {
          latitude: 41,
          longitude: -87,
          heading: 90,
          speed: 30,
          timestamp: '2024-03-05T13:59:00.000Z',
        },
      ],
    },
  },
])('readings $stats', ({stats, shaped}) => {
  expect(shape({stats})).toMatchObject(shaped)
})

describe('a report', () => {
  afterEach(() => setServerDate('not a date'))

  // Both limits are inclusive: 300,000 ms is still on schedule and one more is delayed, and
  // likewise 900,000 ms before a report counts as stopped. A negative age is a report from
  // slightly ahead of the clock. A vehicle that is not running has no status, even with an old
  // report.
  test.each([
    {age: -1000, isRunning: true, status: 'ON_SCHEDULE'},
    {age: 300_000, isRunning: true, status: 'ON_SCHEDULE'},
    {age: 300_001, isRunning: true, status: 'DELAYED'},
    {age: 900_000, isRunning: true, status: 'DELAYED'},
    {age: 900_001, isRunning: true, status: 'STOPPED'},
    {age: 900_001, isRunning: false, status: null},
    {age: 270_000, isRunning: true, phoneIsSlowBy: 60_000, status: 'DELAYED'},
  ])('$age ms old, running $isRunning', ({age, isRunning, phoneIsSlowBy = 0, status}) => {
    // UTC strings carry whole seconds only; nothing is lost, as NOW and the offset have no
    // milliseconds.
    setServerDate(new Date(NOW + phoneIsSlowBy).toUTCString())
    // Counted back from the phone's clock. In the last row that gives 13:55:30, while the server
    // says 14:01:00: the report is really 330,000 ms old and therefore delayed.
    const statsLastUpdated = new Date(NOW - age).toISOString()
    expect(getCommunicationStatus({statsLastUpdated, isRunning})).toBe(status)
  })
})
