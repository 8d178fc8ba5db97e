import {compose} from 'redux'
import {put, takeEvery} from 'redux-saga/effects'

import {crashReporter} from '@/platform/crash/crash'

import {setToken} from './authorization/actions'
import {createStoreWithTasks} from './createStoreWithTasks'
import {defineStore, getStore} from './store'

test('the store is made once, and its tasks may ask for it as they start', () => {
  const starts = jest.fn()
  defineStore(() =>
    createStoreWithTasks(function* () {
      starts(getStore())
      yield put(setToken('from a task'))
    }),
  )
  const store = getStore()
  expect(getStore()).toBe(store)
  expect(starts.mock.calls).toEqual([[store]])
  expect(store.getState().authorization.data).toBe('from a task')
})

test('an inspector sees the store in development, and in no installed application', () => {
  const inspect = jest.fn(() => compose)
  for (const __DEV__ of [false, true]) {
    Object.assign(globalThis, {__DEV__, __REDUX_DEVTOOLS_EXTENSION_COMPOSE__: inspect})
    createStoreWithTasks(function* () {})
    expect(inspect).toHaveBeenCalledTimes(__DEV__ ? 1 : 0)
  }
  globalThis.__REDUX_DEVTOOLS_EXTENSION_COMPOSE__ = undefined
})

test('the breadcrumbs of a crash report hold the types of actions, and no payloads', () => {
  const leaveBreadcrumb = jest.spyOn(crashReporter, 'leaveBreadcrumb')
  const {store, start} = createStoreWithTasks(function* () {
    yield takeEvery('ask', function* () {
      yield put(setToken('secret'))
    })
  })
  start()
  store.dispatch({type: 'ask', payload: {password: 'secret'}})
  expect(leaveBreadcrumb.mock.calls).toEqual([['ask'], ['authorization/SET_TOKEN']])
})
