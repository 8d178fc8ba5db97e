import {personId} from '../seed/people'
import {vehicleId} from '../seed/vehicles'
import {startTestService} from '../testClient'
import type {Account, DriveAlerts, SignIn} from '../types'

const id = vehicleId('commuter')
let test: Awaited<ReturnType<typeof startTestService>>
let owner: Awaited<ReturnType<typeof test.signIn>>
beforeAll(async () => {
  test = await startTestService()
  owner = await test.signIn('morgan')
})
beforeEach(async () => {
  await test.call('POST /sim/reset')
})
afterAll(() => test.close())

const share = (email: string, role = 'viewer') =>
  owner('POST /share', {
    vehicleId: id,
    email,
    vehicleName: 'Blue Comet',
    role,
    shouldCloneAlertSettings: true,
  })

it('gives a viewer the vehicle to look at, until it is taken away', async () => {
  const viewer = await test.signIn('noor')
  const {messages, settle} = await test.listen(`users.${personId('noor')}.updated`)
  expect((await viewer(`GET /vehicles/${id}`)).body).toMatchObject({reason: 'VEHICLE_NOT_FOUND'})

  expect((await share('noor@quorvel.example')).body).toEqual({userId: personId('noor')})
  expect((await viewer<Account>('GET /useraccounts')).body.vehicles).toEqual([
    {vehicleId: id, role: 'viewer'},
  ])
  expect((await viewer(`GET /vehicles/${id}`)).status).toBe(200)
  const alerts = await viewer<DriveAlerts>(`GET /drive-alerts?vehicleId=${id}`)
  expect(alerts.body.speedLimits.enabled).toBe(true)
  const rename = [{op: 'replace', path: '/nickName', value: 'Mine'}]
  const refused = await viewer(`PATCH /vehicles/${id}`, rename)
  expect(refused.status).toBe(403)
  expect(refused.body).not.toHaveProperty('reason')

  await owner('PUT /share', {vehicleId: id, sharedUserId: personId('noor'), role: 'admin'})
  expect((await viewer(`PATCH /vehicles/${id}`, rename)).status).toBe(200)

  await owner('DELETE /share', {vehicleId: id, userId: personId('noor')})
  expect((await viewer(`GET /vehicles/${id}`)).status).toBe(403)
  expect((await viewer<DriveAlerts[]>('GET /drive-alerts')).body).toEqual([])
  await settle()
  expect(messages).toMatchObject([
    {action: 'share', value: {role: 'viewer', vehicle: {_id: id, unviewedMessageCounts: {}}}},
    {action: 'shareUpdate', value: {role: 'admin', vehicleId: id}},
    {action: 'unshare', value: {vehicleId: id}},
  ])
})

it('invites an unknown address, whose new account gets the vehicle', async () => {
  const {body: invitation} = await share('ana@example.com', 'admin')
  expect(invitation).toEqual({
    _id: expect.any(String),
    invitationEmailTo: 'ana@example.com',
    role: 'admin',
  })
  const [mail] = test.service.data.mails
  const invitationShortId = new URLSearchParams(mail?.link.split('?')[1]).get('invitationShortId')
  const localUser = {
    firstName: 'Ana',
    lastName: 'Ruiz',
    email: 'ana@example.com',
    password: 'secret',
  }
  const {body: created} = await test.call<SignIn>('POST /useraccounts', {
    body: {localUser, invitationShortId},
  })
  expect(created.vehicles.map(vehicle => vehicle._id)).toEqual([id])
  expect((await owner(`GET /vehicles/${id}/sharing`)).body).toMatchObject({
    users: [{name: 'Ana Ruiz', role: 'admin'}],
    pendingInvitations: [],
  })
})

it('lets only the owner share and delete', async () => {
  await share('noor@quorvel.example', 'admin')
  const other = await test.signIn('noor')
  const body = {vehicleId: id, email: 'sam@quorvel.example', role: 'admin'}
  expect((await other('POST /share', body)).status).toBe(403)
  expect((await other(`DELETE /vehicles/${id}`)).status).toBe(403)
  expect((await owner(`DELETE /vehicles/${id}`)).status).toBe(200)
  expect((await other<Account>('GET /useraccounts')).body.vehicles).toEqual([])
})
