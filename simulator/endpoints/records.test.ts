import {FREE_DEVICES} from '../seed/devices'
import {personId} from '../seed/people'
import {vehicleId} from '../seed/vehicles'
import {startTestService} from '../testClient'
import type {CareEvent, Contact, DriveAlerts, Fence, VehicleDocument, WeatherAlert} from '../types'

const id = vehicleId('commuter')
const classic = vehicleId('classic')
let test: Awaited<ReturnType<typeof startTestService>>
let call: Awaited<ReturnType<typeof test.signIn>>
beforeAll(async () => {
  test = await startTestService()
  call = await test.signIn('morgan')
})
afterAll(() => test.close())

const lead = {active: true, lead_value: 2, lead_period: 'week'}
const renewal = {
  ...lead,
  name: 'Registration',
  set_at: '2024-01-01T00:00:00.000Z',
  event_at: '2024-03-20T00:00:00.000Z',
}
const bands = [{speed: 20, color: '#00ff00'}]
const pixel = 'data:image/;base64,iVBORw0KGgo='

it.each<[write: string, body: unknown, read: string, expected: object]>([
  [
    `PATCH /vehicles/${id}`,
    [{op: 'add', path: '/licensePlate/number', value: 'NEW 1'}],
    `/vehicles/${id}`,
    {licensePlate: {number: 'NEW 1', state: 'IL'}},
  ],
  [
    `PUT /vehicles/${id}/odometer`,
    {value: 500},
    `/vehicles/${id}`,
    {stats: {odometer: {computed: 500}}},
  ],
  [
    `PUT /vehicles/${id}/renewal/00ff`,
    {renewal, reminder: lead},
    `/vehicles/${id}`,
    {reminders: {'00ff': {name: 'Registration', status: 'upcoming'}}},
  ],
  [
    `DELETE /vehicles/${id}/reminder/.reminders.00ff`,
    undefined,
    `/vehicles/${id}`,
    {reminders: {}},
  ],
  [
    `PUT /vehicles/${id}/insurance`,
    {
      company: 'Harbour & Mill',
      start: renewal.set_at,
      expiration: renewal.event_at,
      reminder: renewal,
    },
    `/vehicles/${id}`,
    {insurance: {company: 'Harbour & Mill', logoUrl: expect.stringContaining('harbour')}},
  ],
  [
    `POST /vehicles/${id}/speedbands`,
    {vehicleId: id, userId: 'any', bands},
    `/vehicles/${id}/speedbands`,
    [{bands}],
  ],
  [
    'PUT /drive-alerts/weather',
    {vehicleIds: [id], update: {enabled: false}},
    `/drive-alerts?vehicleId=${id}`,
    {weather: {enabled: false}},
  ],
  [
    'PATCH /useraccounts',
    [
      {op: 'remove', path: '/phoneNumber', value: '+1'},
      {op: 'add', path: '/preferredUnits', value: 'metric'},
    ],
    '/useraccounts',
    {preferredUnits: 'metric'},
  ],
  [
    'POST /useraccounts/reviews',
    {response: 'reviewed'},
    '/useraccounts/reviews',
    {state: 'ineligible'},
  ],
])('shows the change of %s in the next answer', async (write, body, read, expected) => {
  const written = await call(write, body)
  expect(written).toMatchObject({status: 200})
  const answer = await call(`GET ${read}`)
  expect(answer.body).toMatchObject(expected)
})

it('gives a photo a new key, under which it is served', async () => {
  const {body} = await call<{url: string}>(`POST /vehicles/${id}/photobase64`, {image: pixel})
  const {body: vehicle} = await call<VehicleDocument>(`GET /vehicles/${id}`)
  expect(vehicle.photos?.preview).toBe(body.url)
  expect(body.url.split('/').at(-1)).toBe(vehicle.userPhoto?.Key)
  const picture = await fetch(body.url)
  expect(Buffer.from(await picture.arrayBuffer()).toString('base64')).toBe('iVBORw0KGgo=')
})

it('keeps what it does not know of a fence, and gives the whole fence back', async () => {
  const fence = {
    type: 'GEO',
    name: 'Lake',
    isActive: true,
    event: ['ENTER'],
    actions: ['PUSH'],
    schedule: [{dayOfWeek: 0, timeFrom: 0, timeTo: 3600}],
    shape: {type: 'CIRCLE', radius: 80.5, loc: {type: 'POINT', coordinates: [41.9, -87.6]}},
    colour: 'blue',
  }
  await call(`POST /vehicles/${id}/fences`, fence)
  const list = async () => (await call<Fence[]>(`GET /vehicles/${id}/fences?type=GEO`)).body
  const created = (await list()).at(-1)!
  expect(created).toMatchObject(fence)
  const {body} = await call(`PUT /fences/${created._id}`, {...created, name: 'Sea'})
  expect(body).toEqual({...created, name: 'Sea'})
  await call(`DELETE /fences/${created._id}`)
  expect((await list()).map(({name}) => name)).not.toContain('Sea')
})

it('takes a deleted contact out of every notification rule', async () => {
  const contacts = (await call<Contact[]>('GET /contacts')).body
  const {_id} = contacts.find(({isSelf}) => isSelf)!
  const alerts = async () => (await call<DriveAlerts>(`GET /drive-alerts?vehicleId=${id}`)).body
  const path = `/incidentDetection/contacts/${_id}`
  await call(`PATCH /drive-alerts/${(await alerts())._id}`, [{op: 'add', path, value: _id}])
  expect((await alerts()).incidentDetection.contacts).toHaveProperty(_id)
  await call(`DELETE /contacts/${_id}`)
  expect((await alerts()).incidentDetection.contacts).not.toHaveProperty(_id)
  expect((await call(`DELETE /contacts/${_id}`)).status).toBe(403)
})

it('neither drops a notification rule nor accepts an unknown one', async () => {
  const {body: alerts} = await call<DriveAlerts>(`GET /drive-alerts?vehicleId=${id}`)
  for (const operation of [
    {op: 'remove', path: '/tripSummary/maxSpeed'},
    {op: 'add', path: '/tripSummary/siren/enabled', value: true},
  ]) {
    expect((await call(`PATCH /drive-alerts/${alerts._id}`, [operation])).status).toBe(400)
  }
  expect((await call(`GET /drive-alerts?vehicleId=${id}`)).body).toEqual(alerts)
})

it('finds weather alerts whichever way round the corners come', async () => {
  const search = async (corners: string) =>
    (await call<WeatherAlert[]>(`GET /weather-alerts/geo-json-search?${corners}`)).body.length
  const found = await search('minLat=n.42&minLng=n.-87.4&maxLat=n.41.8&maxLng=n.-87.8')
  expect(found).toBeGreaterThan(0)
  expect(await search('minLat=n.41.8&minLng=n.-87.8&maxLat=n.42&maxLng=n.-87.4')).toBe(found)
  expect(await search('minLat=n.52&minLng=n.13&maxLat=n.51&maxLng=n.12')).toBe(0)
})

it('finds out by itself when care is due, unless it is put off', async () => {
  const event = {
    displayName: 'Coolant',
    serviceCenter: 'Garage',
    vehicleId: id,
    status: 'pending',
    origin: 'manual',
    dueMiles: 900_000,
    notifyMiles: 890_000,
    dueDate: '2024-03-20T00:00:00.000Z',
    notifyDate: '2024-03-15T00:00:00.000Z',
  }
  const {body: created} = await call<CareEvent>(`POST /vehicles/${id}/careevents`, event)
  const path = `/vehicles/${id}/careevents/${created._id}`
  const status = async () => (await call<CareEvent>(`GET ${path}`)).body.status
  test.service.drives.abandonAll()
  const statuses = [created.status]
  for (const days of [2, 5]) {
    test.clock.advance(days * 86_400_000)
    statuses.push(await status())
  }
  const patch = async (values: Partial<CareEvent>) => {
    const operations = Object.entries(values).map(([field, value]) => ({
      op: 'add',
      path: `/${field}`,
      value,
    }))
    await call(`PATCH ${path}`, operations)
    statuses.push(await status())
  }
  await patch({
    status: 'pending',
    notifyDate: new Date(test.clock.now() + 86_400_000).toISOString(),
  })
  test.clock.advance(2 * 86_400_000)
  statuses.push(await status())
  await call(`PUT /vehicles/${id}/odometer`, {value: 500})
  await patch({status: 'completed'})
  const putOff = ['pending', 'overdue']
  expect(statuses).toEqual(['pending', 'upcoming', 'overdue', ...putOff, 'completed'])
})

it('moves a device to the vehicle that it is bound to', async () => {
  const entry = {imeiEntryMethod: 'keyedIn', imeiEntrySource: 'mobileApp', partialImeiMatch: true}
  const bind = (digits: string) => call(`PUT /vehicles/${classic}/imeis/*${digits}`, entry)
  const deviceOf = async (vehicle: string) => {
    const {imei, deviceProvisioning} = (await call<VehicleDocument>(`GET /vehicles/${vehicle}`))
      .body
    return [typeof imei === 'object' && imei.imei, deviceProvisioning?.step]
  }
  const {messages, settle} = await test.listen(`vehicles.${id}.updated`)
  expect((await bind('100018')).body).toEqual({imei: '350457790100018'})
  expect(await deviceOf(classic)).toEqual(['350457790100018', 'INITIAL'])
  expect(await deviceOf(id)).toEqual([false, undefined])
  await settle()
  expect(messages).toContainEqual({action: 'patch', value: [{op: 'remove', path: '/imei'}]})

  const {imei} = FREE_DEVICES.needsSubscription
  expect((await bind(imei)).status).toBe(402)
  await test.call('POST /activate', {body: {token: call.token, imei, vehicleId: classic}})
  expect(await deviceOf(classic)).toEqual([imei, 'INITIAL'])
  expect((await bind('900096')).body).toMatchObject({code: 'belongsToUnownedVehicle'})
  expect((await bind('777303')).body).toMatchObject({code: 'multipleImeisFound'})
})

it('registers a vehicle once, and announces it before it answers', async () => {
  const {messages, settle} = await test.listen(`users.${personId('morgan')}.updated`)
  const vehicle = {vin: '1HGCV1F34MA512345', model: {make: 'Honda', name: 'Accord', year: 2021}}
  const {body} = await call<VehicleDocument>('POST /vehicles', vehicle)
  await settle()
  expect(messages).toMatchObject([{action: 'vehicleCreated', value: {vehicle: {_id: body._id}}}])
  expect((await call('POST /vehicles', vehicle)).status).toBe(409)
  expect((await call(`GET /drive-alerts?vehicleId=${body._id}`)).status).toBe(200)
  expect((await call(`GET /vehicles/${body._id}/speedbands`)).body).toMatchObject([{bands: []}])

  const roles = () => call<{vehicles: {vehicleId: string}[]}>('GET /useraccounts')
  const order = (await roles()).body.vehicles.map(({vehicleId: vehicle}) => vehicle).reverse()
  await call('PUT /vehicles/change-sort-order', order)
  const {body: list} = await call<{vehicles: VehicleDocument[]}>(
    'GET /authentications/user-authorization',
  )
  expect(list.vehicles.map(({_id}) => _id)).toEqual(order)
})
