import {vehicleId} from '../seed/vehicles'
import {startTestService} from '../testClient'
import type {AlertMessage, DriveAlerts, Trip} from '../types'

test('a user gets the notifications that his rules ask for, the first one soon after the sign-in', async () => {
  const test = await startTestService()
  await test.call('POST /sim/reset', {body: {isLively: true}})
  const call = await test.signIn('sam')
  const phone = {regId: 'browser-1', deviceId: 'phone', platform: 'fcm2_android', isActive: true}
  const {messages, settle} = await test.listen<{notification: {title: string}}>('push.browser-1')
  await call('PUT /notifications/phoneregistration', phone)
  const setOff = test.clock.now()
  test.clock.advance(30_000)
  const id = vehicleId('only')
  await test.call('POST /sim/drive', {body: {vehicleId: id, action: 'stop'}})
  await settle()
  const titles = messages.map(({notification}) => notification.title)
  expect([titles.at(0), titles.at(-1)]).toEqual(['Trip started', 'Trip ended'])

  const {body} = await call<AlertMessage[]>(
    `GET /useraccounts/messages?channel=push&vehicleId=${id}&viewed=false`,
  )
  const sent = body.filter(({created_at}) => Date.parse(created_at) > setOff)
  expect(sent.map(({content}) => content.title).reverse()).toEqual(titles)
  await test.close()
})

test('a curfew that begins on the way tells once, in the units and among the events of its owner', async () => {
  const test = await startTestService()
  await test.call('POST /sim/reset', {body: {isLively: true}})
  const call = await test.signIn('sam')
  const id = vehicleId('only')
  const read = async () => {
    const query = `channel=push&vehicleId=${id}&source=geo,drive&viewed=false`
    const {body} = await call<AlertMessage[]>(`GET /useraccounts/messages?${query}`)
    return body.filter(({type}) => type === 'TIME_FENCE' || type === 'MAX_SPEED')
  }
  const {body: alerts} = await call<DriveAlerts>(`GET /drive-alerts?vehicleId=${id}`)
  const rule = {op: 'replace', path: '/tripSummary/maxSpeed', value: {enabled: true, value: 5}}
  await call(`PATCH /drive-alerts/${alerts._id}`, [rule])
  await test.call('POST /sim/drive', {body: {vehicleId: id, action: 'start'}})
  test.clock.advance(30_000)
  await call(`POST /vehicles/${id}/fences`, {
    type: 'TIME',
    name: 'All day',
    isActive: true,
    event: ['WITHIN'],
    actions: ['PUSH'],
    scheduleReferenceTz: 'America/Chicago',
    schedule: [{dayOfWeek: 3, timeFrom: 0, timeTo: 86_340}],
  })
  test.clock.advance(60_000)
  const told = await read()
  expect(told.filter(({type}) => type === 'TIME_FENCE')).toHaveLength(1)
  expect(told.at(-1)?.content.payload).toMatch(/^\d+ km\/h at /)
  const {body: trip} = await call<Trip>(`GET /vehicles/${id}/triplegs/summary`)
  expect(trip.events.map(({content}) => content)).toEqual(
    expect.arrayContaining(told.map(({content}) => content.payload)),
  )
  await test.close()
})
