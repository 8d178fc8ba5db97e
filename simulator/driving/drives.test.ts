import {vehicleId} from '../seed/vehicles'
import {startTestService} from '../testClient'
import type {RoutePoint, Segment, Stats, Trip, VehicleDocument} from '../types'

type Update = {action: string; value: {stats: Stats}}

const id = vehicleId('commuter')
const topic = `vehicles.${id}.updated`
let test: Awaited<ReturnType<typeof startTestService>>
let call: Awaited<ReturnType<typeof test.signIn>>

beforeAll(async () => {
  test = await startTestService()
  call = await test.signIn('morgan')
})
beforeEach(async () => {
  await test.call('POST /sim/reset')
})
afterAll(() => test.close())

const fetchTrip = async (query = '') =>
  (await call<Trip>(`GET /vehicles/${id}/triplegs/summary?bands=true${query}`)).body

const pointsOf = (segments: Segment[] = []) =>
  segments
    .flatMap(({paths}) => paths)
    .flat()
    .sort((one, other) => one.timestamp.localeCompare(other.timestamp))

const asPoint = ({latitude, longitude, heading, timestamp, actualSpeed}: RoutePoint) => ({
  latitude,
  longitude,
  heading,
  timestamp,
  actualSpeed,
})

const asPointOfStats = ({location, speed}: Stats) => ({
  latitude: location.value.lat,
  longitude: location.value.lon,
  heading: location.value.heading,
  timestamp: location.lastUpdated,
  actualSpeed: speed.value,
})

const asPointOfHistory = ({locationHistory}: Stats) => {
  const {geometry, properties} = locationHistory.value[0]!
  const [longitude, latitude] = geometry.coordinates
  const {speed: actualSpeed, heading, timestamp} = properties
  return {latitude, longitude, heading, timestamp, actualSpeed}
}

it('reports the same numbers over the socket, in the vehicle and in the trip', async () => {
  const {messages, settle} = await test.listen<Update>(topic)
  for (let report = 0; report < 4; report += 1) test.clock.advance(5000)
  await settle()

  expect(messages).toHaveLength(4)
  const [before, last] = messages.slice(-2).map(message => message.value.stats) as [Stats, Stats]
  expect(asPointOfHistory(last)).toEqual(asPointOfStats(before))
  expect(Date.parse(last.location.lastUpdated)).toBe(test.clock.now())

  const {body: vehicle} = await call<VehicleDocument>(`GET /vehicles/${id}`)
  expect(vehicle.stats).toMatchObject(last)

  const whole = await fetchTrip()
  expect(whole).toMatchObject({inProgress: true, lastUpdated: last.lastUpdated})
  expect(whole.summary.endCoordinate).toBeUndefined()
  expect(asPoint(pointsOf(whole.summary.bands).at(-1)!)).toEqual(asPointOfStats(last))

  // The application draws the last part of the line itself, starting at exactly this point.
  const {timestamp} = asPointOfHistory(last)
  const {summary} = await fetchTrip(`&filterEndDate=${timestamp}`)
  expect(asPoint(pointsOf(summary.bands).at(-1)!)).toEqual(asPointOfStats(before))
  expect(summary.lastMovingSpeed).toBe(before.speed.value)
})

it('ends the trip before it reports that the vehicle has stopped', async () => {
  const {messages, settle} = await test.listen<Update>(topic)
  await test.call('POST /sim/drive', {body: {vehicleId: id, action: 'stop'}})
  await settle()
  expect(messages).toEqual([
    {
      action: 'update',
      value: {
        stats: {
          isRunning: false,
          speed: {value: 0},
          lastUpdated: new Date(test.clock.now()).toISOString(),
        },
      },
    },
  ])
  const trip = await fetchTrip()
  expect(trip.inProgress).toBe(false)
  expect(trip.summary.endCoordinate).toEqual(trip.summary.vehicleCoordinate)
  const vehicle = await call<VehicleDocument>(`GET /vehicles/${id}?reverseGeocodeAddress=true`)
  expect(vehicle.body.stats?.location?.value.address).toBe(trip.end?.address)
  test.clock.advance(60_000)
  await settle()
  expect(messages).toHaveLength(1)
})

it('names the interval of the reports in the first one', async () => {
  const {messages, settle} = await test.listen<Update>(topic)
  await test.call('POST /sim/drive', {
    body: {vehicleId: id, action: 'start', intervalMs: 15_000},
  })
  await settle()
  expect(messages.at(-1)?.value.stats).toMatchObject({
    isRunning: true,
    localOffset: '-0500',
    deviceInformation: {realTimeDataIntervalMs: 15_000},
  })
})

it.each([
  {hasMissedFix: true, sinceHistory: 6000},
  {hasMissedFix: false, sinceHistory: 12_000},
])(
  'comes back after a gap, with a missed fix: $hasMissedFix',
  async ({hasMissedFix, sinceHistory}) => {
    const {messages, settle} = await test.listen<Update>(topic)
    test.clock.advance(5000)
    await test.call('POST /sim/drive', {body: {vehicleId: id, action: 'gap', hasMissedFix}})
    test.clock.advance(12_000)
    await settle()
    const [before, after] = messages.map(message => message.value.stats) as [Stats, Stats]
    const elapsed = (from: string) => Date.parse(after.location.lastUpdated) - Date.parse(from)
    expect(elapsed(before.location.lastUpdated)).toBe(12_000)
    expect(elapsed(asPointOfHistory(after).timestamp)).toBe(sinceHistory)
  },
)

it('receives reports of a new device once the vehicle drives, and helps if there are none', async () => {
  test.service.drives.abandonAll()
  const installing = vehicleId('installing')
  const imei = '350457790600068'
  const readStep = async () =>
    (await call<VehicleDocument>(`GET /vehicles/${installing}`)).body.deviceProvisioning
  const drive = (action: string) =>
    test.call('POST /sim/drive', {body: {vehicleId: installing, action}})

  expect((await call(`GET /device-health/${imei}`)).status).toBe(404)
  const {_id} = (await readStep())!
  await call(`PUT /device-provisioning/${_id}`, {step: 'WAITING15'})
  await drive('pause')
  test.clock.advance(15 * 60_000)
  expect(await readStep()).toMatchObject({step: 'WAITING24'})
  test.clock.advance(25 * 3_600_000)
  expect(await readStep()).toMatchObject({step: 'HELP'})

  // The first drive is reported whichever step the user has left the installation at.
  await call(`PUT /device-provisioning/${_id}`, {step: 'DRIVE_PENDING'})
  await drive('resume')
  expect(await readStep()).toMatchObject({step: 'DRIVE_PENDING'})
  test.clock.advance(15_000)
  expect(await readStep()).toMatchObject({step: 'SUCCESS'})
  expect((await call(`GET /device-health/${imei}`)).body).toMatchObject({
    isHealthy: true,
    lastCheckIn: new Date(test.clock.now()).toISOString(),
  })
})
