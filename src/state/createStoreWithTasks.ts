import {applyMiddleware, createStore, type Middleware, type Reducer} from 'redux'
import createSagaMiddleware, {type Saga} from 'redux-saga'

import {crashReporter} from '@/platform/crash/crash'

import {withRestoring} from './persistence/restoring'
import type {Action} from './requests/actions'
import {type RootState, rootReducer} from './rootReducer'
import type {AppStore} from './store'
import {composeWithInspector} from './storeInspector'

type AppMiddleware = Middleware<object, RootState>

/** A dispatched function is no action: it is called, and what it returns is the dispatch's result. */
const thunkMiddleware: AppMiddleware =
  ({dispatch, getState}) =>
  next =>
  action =>
    typeof action === 'function' ? action(dispatch, getState) : next(action)

/** Types only: payloads and metas hold tokens, addresses of people and what they typed. */
const breadcrumbLoggerMiddleware: AppMiddleware = () => next => action => {
  crashReporter.leaveBreadcrumb((action as Action).type)
  return next(action)
}

/** Makes a store with its tasks. Tests start the task groups that they are about. */
export function createStoreWithTasks(
  tasks: Saga,
  reducer: Reducer<RootState, Action> = rootReducer,
): {store: AppStore; start: () => void} {
  const sagaMiddleware = createSagaMiddleware()
  const store = createStore(
    withRestoring(reducer),
    composeWithInspector()(
      applyMiddleware(thunkMiddleware, sagaMiddleware, breadcrumbLoggerMiddleware),
    ),
  )
  return {store, start: () => sagaMiddleware.run(tasks)}
}
