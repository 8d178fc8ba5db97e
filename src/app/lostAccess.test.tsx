import {act, fireEvent, render, screen, waitFor} from '@testing-library/react'
import type {ReactNode} from 'react'
import {fork, takeEvery} from 'redux-saga/effects'

import {HostedScreens} from '@/navigation/host/HostedScreens'
import {changeHostState} from '@/navigation/host/hostState'
import {emptyTree} from '@/navigation/host/model'
import {screenHost} from '@/navigation/host/screenHost'
import {useUnsavedChanges} from '@/navigation/host/unsavedChanges'
import {showAlert} from '@/platform/dialogs/dialogs'
import {LOGGED_OUT, LOGOUT, logout} from '@/state/authentication/actions'
import {authenticationSagas} from '@/state/authentication/sagas'
import {setRemovedVehicleDisplayName, setToken} from '@/state/authorization/actions'
import {SET_ALLOW_AUTOMATIC_BIOMETRIC_AUTHENTICATION} from '@/state/biometricAuthentication/actions'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {rehydrated} from '@/state/persistence/actions'
import {type Action, createStatusAction} from '@/state/requests/actions'
import {changing} from '@/state/requests/change'
import {countSessions} from '@/state/requests/session'
import {RECONSTRUCT} from '@/state/router/actions'
import {defineStore, getStore} from '@/state/store'

import {lostAccessSagas} from './lostAccess'

const EXPIRED = 'It looks like your session has expired.'
const refusal = {config: {headers: {authorization: 'token'}}, response: {status: 401, headers: {}}}

let actions: string[]
const dispatch = (action: Action) => act(() => void getStore().dispatch(action))
const refuse = (meta = {}, payload: object = refusal) =>
  dispatch(createStatusAction('ERROR', {action: {type: 'cars/FETCH', meta}, payload}))

const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', {name})))
const alerts = () => screen.queryAllByRole('alertdialog').map(({textContent}) => textContent)
/** Nobody presses anything, so that alerts need no longer wait. */
const settle = () => act(() => new Promise(resolve => setTimeout(resolve)))

const register = (name: string, component: () => ReactNode) =>
  screenHost.register(name, () => component, {})
register('Map', () => 'Map')
register('Form', () => {
  useUnsavedChanges(true)
  return 'Form'
})
const show = (name: string) =>
  act(() => screenHost.setRoot({stack: {children: [{component: {name}}]}}))

beforeEach(async () => {
  actions = []
  defineStore(() =>
    createStoreWithTasks(function* () {
      yield takeEvery('*', ({type}: Action) => {
        actions.push(type)
      })
      yield fork(countSessions)
      yield fork(lostAccessSagas)
      yield* authenticationSagas()
    }),
  )
  await show('Map')
  render(<HostedScreens />)
  dispatch(rehydrated())
  dispatch(setToken('token'))
})

test.each([
  {name: 'a refused request', isTold: true},
  {
    name: 'a refused item of a batch',
    payload: {...refusal, response: undefined, status: 207, data: [{statusCode: 401}]},
    isTold: true,
  },
  {name: 'a refused sign-in', meta: {useGlobal401ResponseHandler: false}, isTold: false},
  {
    name: 'a request without a session',
    payload: {...refusal, config: {headers: {}}},
    isTold: false,
  },
])('$name tells whether the session has expired: $isTold', async ({meta, payload, isTold}) => {
  refuse(meta, payload)
  refuse(meta, payload)
  await settle()
  expect(alerts()).toEqual(isTold ? [expect.stringContaining(EXPIRED)] : [])
  if (!isTold) return

  actions = []
  await press('OK')
  expect(actions).toEqual([
    SET_ALLOW_AUTOMATIC_BIOMETRIC_AUTHENTICATION,
    RECONSTRUCT,
    LOGOUT,
    LOGGED_OUT,
  ])
  await settle()
  expect(alerts()).toEqual([])
})

test('whoever stays in a form reads it again when that is refused, not with each request', async () => {
  await show('Form')
  refuse()
  await screen.findByText(EXPIRED)
  await press('OK')
  await press('Keep Editing')
  refuse()
  refuse(changing([], {records: [], isUnasked: true}))
  await settle()
  expect(alerts()).toEqual([])

  for (const meta of [{isPartOfSave: true}, changing([], {records: []})]) {
    refuse(meta)
    await screen.findByText(EXPIRED)
    await press('OK')
    await press('Keep Editing')
  }
  expect(actions).not.toContain(LOGOUT)
  await show('Map')
  await waitFor(() => expect(actions).toContain(LOGOUT))
})

test('whoever signs out before he could read it does not, but the next user does', async () => {
  const onPress = () => void getStore().dispatch(logout())
  act(() => void showAlert('Log out?', '', [{text: 'Log Out', onPress}]))
  refuse()
  await settle()
  await press('Log Out')
  await settle()
  expect(alerts()).toEqual([])

  dispatch(setToken('of the next user'))
  refuse()
  await screen.findByText(EXPIRED)
  await press('OK')
})

test('an expired session is told once there is a screen', async () => {
  act(() => changeHostState({tree: emptyTree}))
  refuse()
  await settle()
  expect(alerts()).toEqual([])
  await show('Map')
  await screen.findByText(EXPIRED)
  await press('OK')
})

test('a session that expires while the user reads about his vehicle is reported afterwards', async () => {
  dispatch(setRemovedVehicleDisplayName('Red Truck'))
  await screen.findByText('The vehicle, Red Truck, you had selected is no longer available.')
  refuse()
  await press('OK')
  await screen.findByText(EXPIRED)
  await press('OK')
})
