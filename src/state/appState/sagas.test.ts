import {waitFor} from '@testing-library/react'
import {call, put, takeEvery} from 'redux-saga/effects'

import {appState} from '@/platform/appState/appState'
import type {ApplicationState} from '@/platform/appState/appState.types'
import {location} from '@/platform/location/location'
import {Logger} from '@/platform/logger/Logger'
import {ping} from '@/state/apiHealth/actions'
import {setToken, USER_AUTHORIZATION} from '@/state/authorization/actions'
import {setAlwaysShowDeviceLocation} from '@/state/megaMap/actions'
import {megaMapSagas} from '@/state/megaMap/sagas'

import {createStoreWithTasks} from '../createStoreWithTasks'
import {type Action, type ActionStatus, createStatusAction, success} from '../requests/actions'
import {CHANGE} from './actions'
import {subscribeToAppStateChange} from './sagas'

const listeners = new Set<(state: ApplicationState) => void>()
jest.spyOn(appState, 'onChange').mockImplementation(listener => {
  listeners.add(listener)
  return () => listeners.delete(listener)
})

async function enter(...states: ApplicationState[]) {
  for (const state of states) {
    for (const listener of listeners) listener(state)
    await Promise.resolve()
  }
}

test('the authorization is renewed when the user comes back, or as soon as the network is back', async () => {
  const dispatched: string[] = []
  let status: ActionStatus = 'SUCCESS'
  const {store, start} = createStoreWithTasks(function* () {
    yield takeEvery('*', ({type}: Action) => {
      dispatched.push(type)
    })
    yield takeEvery(USER_AUTHORIZATION, function* (action: Action) {
      yield put(createStatusAction(status, {action, payload: {data: {}}}))
    })
    yield call(subscribeToAppStateChange)
  })
  start()
  store.dispatch(setToken('token'))
  dispatched.length = 0

  await enter('active', 'active', 'inactive', 'active', 'background')
  expect(dispatched).toEqual([CHANGE, CHANGE, CHANGE, CHANGE])
  dispatched.length = 0
  await enter('active')
  expect(dispatched).toEqual([USER_AUTHORIZATION, success(USER_AUTHORIZATION), CHANGE])

  status = 'ERROR'
  await enter('background', 'active')
  status = 'SUCCESS'
  dispatched.length = 0
  const signOfLife = createStatusAction('SUCCESS', {action: ping()})
  store.dispatch(signOfLife)
  store.dispatch(signOfLife)
  expect(dispatched.filter(type => type !== signOfLife.type)).toEqual([
    USER_AUTHORIZATION,
    success(USER_AUTHORIZATION),
  ])
})

test('a permission that was taken back stops showing where the phone is', async () => {
  const {store, start} = createStoreWithTasks(megaMapSagas)
  start()
  store.dispatch(setAlwaysShowDeviceLocation(true))
  const isShown = () => store.getState().megaMap.alwaysShowDeviceLocation
  const readPermission = jest.spyOn(location, 'readPermission')

  const report = jest.spyOn(Logger, 'error').mockReturnValue()
  readPermission.mockRejectedValueOnce(new Error('no location service'))
  await enter('background', 'active')
  expect(report).toHaveBeenCalledWith(new Error('no location service'))

  readPermission.mockResolvedValueOnce({status: 'granted', accuracy: 'fine'})
  await enter('background', 'active')
  expect(isShown()).toBe(true)

  readPermission.mockResolvedValueOnce({status: 'denied', accuracy: 'fine'})
  await enter('background', 'active')
  await waitFor(() => expect(isShown()).toBe(false))
})
