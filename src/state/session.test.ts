import {waitFor} from '@testing-library/dom'

import {crashReporter} from '@/platform/crash/crash'

import {startTestService} from '../../simulator/testClient'
import {leaveApplication, startApplication} from '../../test/startApplication'
import {authenticateViaLocalUserLogin, logout} from './authentication/actions'
import {aborted} from './requests/actions'
import {reconstructed} from './router/actions'
import {FETCH_ACCOUNT, fetchAccount} from './user/actions'

const morgan = {email: 'morgan@quorvel.example', password: 'drive-safely'}

let simulator: Awaited<ReturnType<typeof startTestService>>
beforeAll(async () => {
  localStorage.clear()
  simulator = await startTestService()
})
afterAll(() => simulator.close())

test('a session survives a new start, and nothing survives its end', async () => {
  const first = await startApplication(simulator.address)
  first.dispatch(authenticateViaLocalUserLogin({...morgan, password: 'wrong'}))
  await first.until(({authentication}) => authentication.errors.length > 0)
  expect(first.getState().authorization.data).toBeNull()

  first.dispatch(authenticateViaLocalUserLogin(morgan))
  await first.until(({vehicleRoles}) => vehicleRoles.data)
  const signedIn = first.getState()
  expect(signedIn).toMatchObject({
    user: {data: {email: morgan.email, fullName: 'Morgan Reyes', hasLocalUser: true}},
    hasLoggedIn: {data: true},
    rememberedEmail: {data: morgan.email},
  })
  expect(Object.keys(signedIn.vehicleRoles.data!)).toEqual(signedIn.vehicles.sortedVehicleIds)
  leaveApplication()

  const second = await startApplication(simulator.address)
  const {authorization, user, vehicles, vehicleRoles} = second.getState()
  expect(authorization.data).toBe(signedIn.authorization.data)
  expect([user.data, vehicleRoles.data]).toEqual([signedIn.user.data, signedIn.vehicleRoles.data])
  expect(vehicles.sortedVehicleIds).toEqual(signedIn.vehicles.sortedVehicleIds)

  second.dispatch(reconstructed())
  expect(second.getState().authorization.isAuthorizing).toBe(true)
  await second.until(state => state.authorization.data !== authorization.data)
  expect(second.getState().authorization.isAuthorizing).toBe(false)

  // An answer with a new token and the account is on its way when the user signs out, and still has to arrive.
  for (const {session} of simulator.service.data.users.values()) session.renewSoon = true
  const leaveBreadcrumb = jest.spyOn(crashReporter, 'leaveBreadcrumb')
  second.dispatch({...fetchAccount(), meta: {mustArrive: true}})
  second.dispatch(logout())
  await waitFor(() => expect(leaveBreadcrumb).toHaveBeenCalledWith(aborted(FETCH_ACCOUNT)))
  expect(second.getState()).toMatchObject({authorization: {data: null}, user: {data: null}})
  leaveApplication()

  const third = await startApplication(simulator.address)
  expect(third.getState()).toMatchObject({
    authorization: {data: null},
    vehicles: {data: null},
    hasLoggedIn: {data: true},
    rememberedEmail: {data: morgan.email},
  })
})
