import axios from 'axios'
import {isEqual} from 'es-toolkit'

import {authenticateViaLocalUserLogin, logout} from '@/state/authentication/actions'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import type {Action} from '@/state/requests/actions'
import {type OutcomeOf, onOutcome} from '@/state/requests/outcomes'
import type {RootState} from '@/state/rootReducer'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'

import {startTestService} from '../simulator/testClient'
import {startApplication} from './startApplication'

/** The simulated service, and the application in which somebody with vehicles of every kind has signed in. */
export async function startSignedIn() {
  localStorage.clear()
  const simulator = await startTestService()
  const {dispatch, getState, until} = await startApplication(simulator.address)
  const initialState = getState()
  const morgan = {email: 'morgan@quorvel.example', password: 'drive-safely'}
  dispatch(authenticateViaLocalUserLogin(morgan))
  await until(({vehicleRoles}) => vehicleRoles.data)

  /** A control of the simulated service. */
  const control = (name: string, body: object) =>
    axios.post(`${simulator.address}/sim/${name}`, body)

  /** Calls that a rule holds back go on. */
  const dropRules = () => axios.delete(`${simulator.address}/sim/rule`)

  return {
    simulator,
    control,
    dropRules,
    dispatch,
    until,
    state: getState,
    /** It drives, and has trips, messages, fences and settings. */
    vehicleId: getSortedVehicleIdsList(getState())[0]!,
    userId: getAuthorizedUserId(getState())!,

    /** Sends a request and waits for its answer. */
    send: (action: Action) =>
      new Promise<OutcomeOf<Action>['kind']>(resolve => {
        onOutcome(action, ({kind}) => resolve(kind))
        dispatch(action)
      }),

    failNext: (method: string, path: string) =>
      control('rule', {method, path, status: 500, times: 1}),

    answerNext: (method: string, path: string, body: unknown) =>
      control('rule', {method, path, body, times: 1}),

    /** Signs out, and returns the slices that differ from their state before the first sign-in. */
    signOut() {
      dispatch(logout())
      return Object.entries(getState())
        .filter(([key, slice]) => !isEqual(slice, initialState[key as keyof RootState]))
        .map(([key]) => key)
    },
  }
}

/** One such application for all tests of a file. */
export function signedInApplication() {
  let application: Awaited<ReturnType<typeof startSignedIn>>
  beforeAll(async () => {
    application = await startSignedIn()
  })
  afterAll(() => application.simulator.close())
  return () => application
}
