import {call, put, takeEvery} from 'redux-saga/effects'

import {showAlert} from '@/platform/dialogs/dialogs'
import {Logger} from '@/platform/logger/Logger'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {rootReducer} from '@/state/rootReducer'

import {keepRunning} from './keepRunning'
import {createRestartAlert} from './restart'

jest.mock('@/platform/dialogs/dialogs', () => ({showAlert: jest.fn()}))

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(Logger, 'unhandledError').mockImplementation(() => {})
})

function run(...groups: (() => Generator)[]) {
  const applied: string[] = []
  const {store, start} = createStoreWithTasks(
    function* () {
      yield call(keepRunning, groups, createRestartAlert().show)
    },
    (state, action) => {
      applied.push(action.type)
      return rootReducer(state, action)
    },
  )
  start()
  applied.length = 0
  return {applied, dispatch: (type: string) => store.dispatch({type})}
}

const answer = (type: string, ...answers: string[]) =>
  function* () {
    yield takeEvery(type, function* () {
      for (const next of answers) yield put({type: next})
    })
  }

test('actions that tasks dispatch are queued, and the first group runs first', () => {
  const {applied, dispatch} = run(answer('ask', '1a', '1b'), answer('ask', '2'), answer('1a', '3'))
  dispatch('ask')
  expect(applied).toEqual(['ask', '1a', '2', '3', '1b'])
})

test('a failure anywhere starts every group afresh, one turn later, and tells the user once', async () => {
  const starts = jest.fn()
  const {applied, dispatch} = run(
    function* () {
      starts()
      yield takeEvery('fail', () => {
        throw new Error('broken')
      })
    },
    answer('ask', 'answer'),
  )
  for (const failures of [1, 2]) {
    dispatch('fail')
    dispatch('ask')
    expect(starts).toHaveBeenCalledTimes(failures)
    await jest.advanceTimersByTimeAsync(0)
    expect(starts).toHaveBeenCalledTimes(failures + 1)
    expect(Logger.unhandledError).toHaveBeenCalledTimes(failures)
  }
  expect(showAlert).toHaveBeenCalledTimes(1)
  dispatch('ask')
  expect(applied).toEqual(['fail', 'ask', 'fail', 'ask', 'ask', 'answer'])
})
