import {delay, put} from 'redux-saga/effects'

import {setToken} from './authorization/actions'
import {createStoreWithTasks} from './createStoreWithTasks'
import {rehydrated} from './persistence/actions'
import type {RootState} from './rootReducer'
import {defineStore, getStore} from './store'
import {takeEveryValueChange, takeLatestValueChange, takePredicatedChange} from './valueChanges'

const selectToken = (state: RootState) => state.authorization.data

function run(tasks: () => Generator) {
  defineStore(() => createStoreWithTasks(tasks))
  return getStore().dispatch
}

test('a worker hears of the restored value, then of each change', () => {
  const onToken = jest.fn()
  const onRecord = jest.fn()
  const dispatch = run(function* () {
    yield takeEveryValueChange(selectToken, onToken)
    yield takeEveryValueChange(
      state => ({token: selectToken(state)}),
      (a, b) => a.token === b.token,
      onRecord,
    )
  })
  dispatch(setToken('before'))
  expect(onToken).not.toHaveBeenCalled()

  dispatch(rehydrated())
  dispatch({type: 'another'})
  dispatch(setToken('a'))
  dispatch(setToken('before'))
  const seen = [
    ['before', undefined],
    ['a', 'before'],
    ['before', 'a'],
  ]
  expect(onToken.mock.calls).toEqual(seen)
  expect(onRecord.mock.calls).toEqual(seen.map(tokens => tokens.map(token => token && {token})))
})

test('only a latest-value watcher cancels its work for the previous value', async () => {
  jest.useFakeTimers()
  const finished: unknown[] = []
  const workFor = (kind: string) =>
    function* (token: unknown) {
      yield delay(10)
      finished.push(`${kind} ${token}`)
    }
  const dispatch = run(function* () {
    yield takeEveryValueChange(selectToken, workFor('every'))
    yield takeLatestValueChange(selectToken, workFor('latest'))
  })
  dispatch(rehydrated())
  dispatch(setToken('a'))
  dispatch(setToken('b'))
  await jest.advanceTimersByTimeAsync(10)
  expect(finished).toEqual(['every null', 'every a', 'every b', 'latest b'])
})

test('a wanted value is awaited; a selector that fails fails the task that waits', () => {
  const told: unknown[] = []
  const dispatch = run(function* () {
    const token: string = yield takePredicatedChange(selectToken, value => value === 'b')
    told.push(token)
    try {
      yield takePredicatedChange(
        () => {
          throw new Error('no such field')
        },
        () => true,
      )
    } catch (failure) {
      told.push((failure as Error).message)
      yield put({type: 'goes on'})
    }
  })
  for (const action of [rehydrated(), setToken('a'), setToken('b')]) dispatch(action)
  expect(told).toEqual(['b'])
  expect(() => dispatch({type: 'any'})).not.toThrow()
  expect(told).toEqual(['b', 'no such field'])
})
