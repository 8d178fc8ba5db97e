import {vehicleId} from '../seed/vehicles'
import {startTestService} from '../testClient'
import type {VehicleDocument} from '../types'
import type {JournalEntry} from './journal'

const id = vehicleId('commuter')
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

type Items = {statusCode: number; data: Record<string, unknown>}[]

it('answers a batch in order with 207, each item by itself', async () => {
  const {status, body} = await call<Items>('POST /batch', [
    {
      method: 'patch',
      url: `/vehicles/${id}`,
      body: [{op: 'add', path: '/nickName', value: 'Swift'}],
    },
    {
      method: 'GET',
      url: `/vehicles/${id}?reverseGeocodeAddress=false`,
      query: {reverseGeocodeAddress: true},
    },
    {method: 'get', url: '/vehicles/unknown'},
    {method: 'POST', url: '/batch', body: []},
  ])
  expect(status).toBe(207)
  expect(body.map(item => item.statusCode)).toEqual([200, 200, 403, 400])
  expect(body[1]?.data).toMatchObject({
    nickName: 'Swift',
    stats: {location: {value: {address: expect.stringMatching(/USA$/)}}},
  })
})

it.each([
  ['a terminal', undefined, 200],
  ['a page of its own', 'http://127.0.0.1:8081', 200],
  ['a page from elsewhere', 'https://127.0.0.1.example', 403],
  ['a page that hides where it is from', 'null', 403],
])('is steered by %s or not, and serves it in any case', async (_, origin, status) => {
  const headers: Record<string, string> = origin ? {origin} : {}
  const sim = await test.call('POST /sim/reset', {headers})
  const batch = [{method: 'GET', url: '/sim'}]
  const inBatch = await test.call<Items>('POST /batch', {headers, body: batch})
  expect([sim.status, inBatch.body[0]?.statusCode]).toEqual([status, status])
  expect((await test.call('HEAD /ping', {headers})).status).toBe(200)
})

it('merges a manual odometer reading into the other readings', async () => {
  const before = (await call<VehicleDocument>(`GET /vehicles/${id}`)).body.stats
  const manual = {value: 31_000, lastUpdated: '2024-03-13T19:00:00.000Z'}
  await call(`PATCH /vehicles/${id}`, [{op: 'add', path: '/stats', value: {odometer: {manual}}}])
  const {stats} = (await call<VehicleDocument>(`GET /vehicles/${id}`)).body
  expect(stats).toMatchObject({
    odometer: {computed: 31_000, manual: {needsUpdate: false}},
    battery: before?.battery,
    location: before?.location,
  })
})

it('applies rules to single calls and batch items, and notes all of them', async () => {
  const rule = (body: unknown) => test.call('POST /sim/rule', {body})
  await rule({path: '/vehicles/*', status: 500})
  await rule({method: 'get', path: `/vehicles/${id}`, status: 404, body: {gone: true}, times: 1})
  const ask = {method: 'GET', url: `/vehicles/${id}`}
  const {body} = await call<Items>('POST /batch', [ask, ask])
  expect(body).toEqual([
    {statusCode: 404, data: {gone: true}},
    {statusCode: 500, data: {}},
  ])
  await rule({path: '/contacts', cut: true})
  await expect(call('GET /contacts')).rejects.toThrow()
  const {body: journal} = await test.call<JournalEntry[]>('GET /sim/journal')
  expect(journal.map(({path, status, isBatchItem}) => [path, status, isBatchItem])).toEqual([
    ['/batch', 207, false],
    [`/vehicles/${id}`, 404, true],
    [`/vehicles/${id}`, 500, true],
    ['/contacts', null, false],
  ])
})

it.each([
  {end: 'the service is reset', control: 'POST /sim/reset', outcome: 'dropped', name: false},
  {end: 'the rules are dropped', control: 'DELETE /sim/rule', outcome: 200, name: true},
])('ends the delay of a call when $end', async ({control, outcome, name}) => {
  await test.call('POST /sim/rule', {body: {path: '/vehicles/*', delay: 100_000}})
  const renaming = call(`PATCH /vehicles/${id}`, patch('/nickName', 'Swift')).then(
    ({status}) => status,
    () => 'dropped',
  )
  while ((await test.call<JournalEntry[]>('GET /sim/journal')).body.length === 0);
  await test.call(control)
  expect(await renaming).toBe(outcome)
  expect((await call<VehicleDocument>(`GET /vehicles/${id}`)).body.nickName === 'Swift').toBe(name)
})

const patch = (path: string, value: unknown) => [{op: 'add', path, value}]

it.each<[endpoint: string, body: unknown, status: number]>([
  ['GET /vehicles/%E0%A4%A', undefined, 400],
  ['GET /nowhere', undefined, 404],
  ['POST /batch', {url: '/ping'}, 400],
  ['POST /batch', [{method: 'GET'}], 400],
  ['POST /authentications/local-user-login', undefined, 400],
  ['POST /useraccounts/tags/', undefined, 400],
  ['POST /app-info', {platform: 'web'}, 400],
  ['POST /useraccounts/changepassword', {oldPassword: 'wrong', newPassword: 'new'}, 400],
  ['PATCH /useraccounts', patch('/preferredUnits', 'furlongs'), 400],
  ['PATCH /useraccounts', patch('/vehicles', []), 400],
  [`PATCH /vehicles/${id}`, patch('/primaryUser', {userId: 'someone'}), 400],
  [`PATCH /vehicles/${id}`, patch('/__proto__/polluted', true), 400],
  [`PATCH /vehicles/${id}`, 'text', 400],
  [`PUT /vehicles/${id}/odometer`, {value: '12'}, 400],
  [`POST /vehicles/${id}/photobase64`, {image: 'https://example.com/photo.jpg'}, 400],
  [`GET /vehicles/${id}/tripLegs/months?referenceFrame=noon`, undefined, 400],
  [`GET /vehicles/${id}/drive/aggregated/2024/march`, undefined, 400],
  [`GET /vehicles/${id}/triplegs/summary?containsTime=yesterday`, undefined, 400],
  [`GET /vehicles/${id}/triplegs/summary?_id=unknown`, undefined, 404],
  ['GET /vehicles/decoder/1HGCV1F34MA51234O', undefined, 400],
  ['GET /vehicles/decoder/2HGFC2F59MH500101', undefined, 409],
  [
    `PUT /vehicles/${id}/imeis/*777303`,
    {imeiEntryMethod: 'keyedIn', imeiEntrySource: 'mobileApp', partialImeiMatch: true},
    409,
  ],
  [`POST /vehicles/${id}/fences`, {type: 'GEO', name: 'Nowhere'}, 400],
  ['GET /weather-alerts/geo-json-search?minLat=41', undefined, 400],
  ['PUT /contacts/unknown', {name: 'Ana', phoneNumber: '+1', isSelf: false}, 403],
])('refuses %s %j with %d', async (endpoint, body, status) => {
  const answer = await call(endpoint, body)
  expect(answer.status).toBe(status)
  expect(answer.body).toHaveProperty('message')
})

it('survives broken JSON and odd socket messages', async () => {
  const broken = await fetch(`${test.address}/log`, {method: 'POST', body: '{"source":'})
  expect(broken.status).toBe(400)
  const {socket, settle} = await test.listen('vehicles.any.updated')
  socket.emit('subscribe')
  socket.emit('subscribe', {topic: {}})
  socket.emit('unsubscribe', 7)
  await settle()
  expect(socket.connected).toBe(true)
})
