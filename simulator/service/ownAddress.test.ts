import {request} from 'node:http'
import {text} from 'node:stream/consumers'

import {PEOPLE, personId} from '../seed/people'
import {vehicleId} from '../seed/vehicles'
import {startTestService} from '../testClient'

let test: Awaited<ReturnType<typeof startTestService>>
beforeAll(async () => {
  test = await startTestService()
})
afterAll(() => test.close())

/** Asks as somebody who knows the service under this name. */
const askAt = (host: string, path: string) =>
  new Promise<string>((resolve, reject) => {
    const asking = request(test.address + path, {headers: {host}}, answer => resolve(text(answer)))
    asking.on('error', reject).end()
  })

it.each([
  ['the page that opened it', '/sign-in-provider?provider=google'],
  ['tiles', '/base-map'],
  ['pictures', '/sim'],
])('names %s at the address that was asked', async (_, path) => {
  expect(await askAt('192.168.1.20:4100', path)).toContain('"http://192.168.1.20:4100')
  expect(await askAt('[fe80::1]:4100', path)).toContain('"http://[fe80::1]:4100')
  expect(await askAt('"+steal()+"', path)).not.toContain('steal')
})

it('names pictures in a live message at the address that its reader uses', async () => {
  const owner = await test.signIn('morgan')
  const {email} = PEOPLE.noor.identity
  const {messages, settle} = await test.listen(`users.${personId('noor')}.updated`)
  await owner('POST /share', {vehicleId: vehicleId('commuter'), email, role: 'viewer'})
  await settle()
  const preview = expect.stringContaining(`${test.address}/vehicles/`)
  expect(messages).toMatchObject([{value: {vehicle: {photos: {preview}}}}])
})
