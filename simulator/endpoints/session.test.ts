import {generateKeyPairSync, sign} from 'node:crypto'
import {jwtDecode} from 'jwt-decode'

import {vehicleId} from '../seed/vehicles'
import {startTestService} from '../testClient'
import type {Account, SignIn, VehicleDocument} from '../types'

let test: Awaited<ReturnType<typeof startTestService>>
beforeAll(async () => {
  test = await startTestService()
})
beforeEach(async () => {
  await test.call('POST /sim/reset')
})
afterAll(() => test.close())

const checksumOf = (headers: Headers) =>
  jwtDecode<{checksum: string}>(headers.get('authorization') ?? '').checksum

it('issues a new token at each authorization, and a new checksum only after a change', async () => {
  const call = await test.signIn('morgan')
  const authorize = () => call('GET /authentications/user-authorization')
  const [first, second] = [await authorize(), await authorize()]
  expect(second.headers.get('authorization')).not.toBe(first.headers.get('authorization'))
  expect(checksumOf(second.headers)).toBe(checksumOf(first.headers))

  const changed = await call('PATCH /useraccounts', [
    {op: 'add', path: '/preferredUnits', value: 'metric'},
  ])
  expect(changed.headers.get('authorization')).toBeNull()
  expect(checksumOf((await authorize()).headers)).not.toBe(checksumOf(first.headers))
})

it('answers 401 to an expired, a foreign and a missing token, and accepts the next sign-in', async () => {
  const call = await test.signIn('morgan')
  const [header, payload] = call.token.split('.')
  const forged = {headers: {authorization: `${header}.${payload}.c2lnbmF0dXJl`}}
  expect((await test.call('GET /useraccounts', forged)).status).toBe(401)
  expect((await test.call('GET /useraccounts')).status).toBe(401)

  await test.call('POST /sim/session', {body: {user: 'morgan@quorvel.example', expire: true}})
  expect((await call('GET /useraccounts')).status).toBe(401)
  expect((await (await test.signIn('morgan'))('GET /useraccounts')).status).toBe(200)
})

it('leaves the unviewed counts out of lists and puts them into single vehicles', async () => {
  const call = await test.signIn('morgan')
  const {body} = await call<{vehicles: VehicleDocument[]}>(
    'GET /authentications/user-authorization',
  )
  expect(body.vehicles.length).toBeGreaterThan(5)
  for (const listed of body.vehicles) {
    expect(listed).not.toHaveProperty('unviewedMessageCounts')
    const single = await call<VehicleDocument>(`GET /vehicles/${listed._id}`)
    expect(single.body).toHaveProperty('unviewedMessageCounts')
  }
})

it('signs in a known user of a provider, and creates an account only when asked to', async () => {
  const path = '/authentications/oauth-user/federated-auth-passed'
  const signInWith = (email: string, createUser: boolean) =>
    test.call<SignIn>(`POST ${path}`, {
      headers: {createUser: String(createUser)},
      body: {
        oauthProvider: 'google',
        userData: {
          userType: 'googleUser',
          idToken: test.service.tokens.issue({provider: 'google', email}),
          firstName: 'Robin',
        },
      },
    })
  expect((await signInWith('lena@quorvel.example', false)).status).toBe(200)
  expect((await signInWith('robin@quorvel.example', false)).status).toBe(404)
  const created = await signInWith('robin@quorvel.example', true)
  expect(created.body.user).toMatchObject({email: 'robin@quorvel.example', fullName: 'Robin'})
  expect(created.headers.get('authorization')).toBeTruthy()

  const invented = {
    oauthProvider: 'google',
    userData: {email: 'lena@quorvel.example', idToken: 'x.y.z'},
  }
  expect((await test.call(`POST ${path}`, {body: invented})).status).toBe(401)
})

it('accepts the signature of an enrolled phone, and no other', async () => {
  const {publicKey, privateKey} = generateKeyPairSync('rsa', {modulusLength: 2048})
  const onOneLine = publicKey.export({type: 'spki', format: 'der'}).toString('base64')
  const call = await test.signIn('morgan')
  const email = 'morgan@quorvel.example'
  const verify = (deviceId: string, text: string) =>
    test.call('POST /authentications/bma-verify-signature', {
      body: {
        deviceId,
        email,
        signature: sign('sha256', Buffer.from(text), privateKey).toString('base64'),
      },
    })
  await call('POST /useraccounts/bma-public-key', {
    deviceId: 'phone',
    'bma-public-key': `-----BEGIN PUBLIC KEY-----\n${onOneLine}\n-----END PUBLIC KEY-----`,
  })
  expect((await verify('phone', email)).status).toBe(200)
  expect((await verify('phone', 'noor@quorvel.example')).status).toBe(401)
  expect((await verify('other phone', email)).status).toBe(401)
  await call('DELETE /useraccounts/bma-public-key?deviceId=phone')
  expect((await verify('phone', email)).status).toBe(401)
})

it('sets a new password through the mailed link, once', async () => {
  const email = 'noor@quorvel.example'
  await test.call('POST /useraccounts/resetpassword', {body: {email}})
  const {body: mails} = await test.call<{link: string}[]>('GET /sim/mails')
  const token = mails[0]?.link.split('token=')[1]
  const reset = () =>
    test.call(`POST /useraccounts/resetpassword/${token}`, {body: {password: 'changed'}})
  expect(jwtDecode(token ?? '')).toMatchObject({email})
  expect((await reset()).status).toBe(200)
  expect((await reset()).status).toBe(400)
  const login = {body: {email, password: 'changed'}}
  expect((await test.call('POST /authentications/local-user-login', login)).status).toBe(200)
})

it('keeps answering a deleted account until its phone has signed out', async () => {
  const owner = await test.signIn('sam')
  expect((await owner('DELETE /useraccounts/delete-account')).status).toBe(200)
  const {status, body} = await owner<Account>('GET /useraccounts')
  expect({status, vehicles: body.vehicles}).toEqual({status: 200, vehicles: []})
  expect(test.service.data.vehicles.has(vehicleId('only'))).toBe(false)
  expect((await test.signIn('sam')).token).toBe('')
})
