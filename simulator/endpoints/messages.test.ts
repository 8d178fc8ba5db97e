import {vehicleId} from '../seed/vehicles'
import {startTestService} from '../testClient'
import type {AlertMessage, MessageCounts, VehicleDocument} from '../types'

const id = vehicleId('commuter')
let test: Awaited<ReturnType<typeof startTestService>>
let call: Awaited<ReturnType<typeof test.signIn>>
beforeAll(async () => {
  test = await startTestService()
  call = await test.signIn('morgan')
})
afterAll(() => test.close())

const list = async (query: string) =>
  (await call<AlertMessage[]>(`GET /useraccounts/messages?channel=push&vehicleId=${id}&${query}`))
    .body

it('pages through a tab without a gap or a repetition', async () => {
  const first = await list('source=drive,geo&archived=false&limit=50')
  const second = await list(`source=drive,geo&archived=false&before=${first.at(-1)?._id}`)
  expect(first).toHaveLength(50)
  const all = [...first, ...second]
  expect(new Set(all.map(message => message._id)).size).toBe(all.length)
  const times = all.map(message => message.created_at)
  expect(times).toEqual([...times].sort().reverse())
})

it('counts what was not viewed, in the vehicle too', async () => {
  const counts = async () => {
    const alone = await call<MessageCounts>(`GET /vehicles/${id}/messages/unviewed-count`)
    const {body} = await call<VehicleDocument>(`GET /vehicles/${id}`)
    expect(body.unviewedMessageCounts).toEqual(alone.body)
    return alone.body
  }
  const before = await counts()
  const [care] = await list('source=care&viewed=false')
  await call('POST /messages/mark-archived', [care!._id, care!._id])
  expect(await counts()).toEqual({...before, care: undefined})
  expect((await list('archived=true')).map(message => message._id)).toContain(care!._id)

  await call(`POST /vehicles/${id}/messages/markViewed?channel=push&source=drive,geo`)
  const {drive, geo} = await counts()
  expect([drive, geo]).toEqual([undefined, undefined])
})

it('hands a push to the phones of the user and keeps its message', async () => {
  const phone = {regId: 'browser-1', deviceId: 'phone', platform: 'fcm2_android'}
  await call('PUT /notifications/phoneregistration', {...phone, isActive: true})
  const {messages, settle} = await test.listen('push.browser-1')
  const message = {title: 'Battery low', body: '11.6 volts', href: `/${id}/battery`, vehicleId: id}
  const push = () =>
    test.call('POST /sim/push', {body: {user: 'morgan@quorvel.example', message, opened: true}})
  const {body: stored} = await push()
  await settle()
  expect(messages).toEqual([
    {
      messageId: stored._id,
      notification: {title: message.title, body: message.body},
      data: {pennacoveMessageId: stored._id, href: message.href, vehicleId: id},
      isOpened: true,
    },
  ])
  expect((await list('viewed=false'))[0]).toMatchObject({_id: stored._id, source: 'vehicle'})

  await call('PUT /notifications/phoneregistration', {...phone, isActive: false})
  await push()
  await settle()
  expect(messages).toHaveLength(1)
})
