import {vehicleId} from '../seed/vehicles'
import {startTestService} from '../testClient'
import type {AlertMessage} from '../types'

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
