import type {Task} from 'redux-saga'
import {call, cancel, type ForkEffect, fork, take} from 'redux-saga/effects'

import type {RootState} from './rootReducer'
import {getStore} from './store'

type Selector<Value> = (state: RootState) => Value
type Equality<Value> = (value: Value, previous: Value) => boolean
type Worker<Value> = (value: Value, previous: Value | undefined) => unknown

interface StartWatcher {
  <Value>(selector: Selector<Value>, worker: Worker<Value>): ForkEffect
  <Value>(selector: Selector<Value>, isEqual: Equality<Value>, worker: Worker<Value>): ForkEffect
}

const startWatcher =
  (options: {endsPreviousRun: boolean}): StartWatcher =>
  <Value>(
    selector: Selector<Value>,
    ...rest: [Worker<Value>] | [Equality<Value>, Worker<Value>]
  ) => {
    const [isEqual, worker] = rest.length === 2 ? rest : [Object.is, rest[0]]
    return fork(watchValue<Value>, selector, isEqual, worker, options)
  }

/** Runs the worker for the restored value, and after every action that changes it. The selector runs after
 * every action: keep it cheap. Values are compared by identity unless an equality is given. */
export const takeEveryValueChange = startWatcher({endsPreviousRun: false})

/** Like `takeEveryValueChange`, but a change ends the worker that still runs for the previous value. */
export const takeLatestValueChange = startWatcher({endsPreviousRun: true})

/** Waits until an action makes the value a wanted one, and returns it. */
export const takePredicatedChange = <Value>(
  selector: Selector<Value>,
  isWanted: (value: Value) => boolean,
) => call(takeValue<Value>, selector, isWanted)

function* watchValue<Value>(
  selector: Selector<Value>,
  isEqual: Equality<Value>,
  worker: Worker<Value>,
  {endsPreviousRun}: {endsPreviousRun: boolean},
) {
  let last: {value: Value; run: Task} | undefined
  while (true) {
    const value: Value = yield* takeValue(selector, next => !last || !isEqual(next, last.value))
    if (last && endsPreviousRun) yield cancel(last.run)
    const run: Task = yield fork(worker, value, last?.value)
    last = {value, run}
  }
}

/** Checks the value in the pattern: waking a task for every action would cost far more. */
function* takeValue<Value>(selector: Selector<Value>, isWanted: (value: Value) => boolean) {
  let look: () => Value = () => selector(getStore().getState())
  yield take(() => {
    try {
      const state = getStore().getState()
      if (!state.persist.rehydrated) return false
      const value = selector(state)
      look = () => value
      return isWanted(value)
    } catch (failure) {
      // Thrown here, the error would hit the code that dispatched the action.
      look = () => {
        throw failure
      }
      return true
    }
  })
  return look()
}
