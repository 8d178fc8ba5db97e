import {applyMiddleware, createStore, type Middleware, type Reducer} from 'redux'
import createSagaMiddleware, {type Saga} from 'redux-saga'

import {crashReporter} from '@/platform/crash/crash'

import {withRestoring} from './persistence/restoring'
import type {Action} from './requests/actions'
import {connectRequests} from './requests/connection'
import {type RootState, rootReducer} from './rootReducer'
import type {AppStore} from './store'
import {composeWithInspector} from './storeInspector'

type AppMiddleware = Middleware<object, RootState>

/** A dispatched function is called instead of being treated as an action, and its result is returned. */
const thunkMiddleware: AppMiddleware =
  ({dispatch, getState}) =>
  next =>
  action =>
    typeof action === 'function' ? action(dispatch, getState) : next(action)

/** Only the types of actions: payloads and metas hold tokens, addresses and what users have typed. */
const breadcrumbLoggerMiddleware: AppMiddleware = () => next => action => {
  crashReporter.leaveBreadcrumb((action as Action).type)
  return next(action)
}

/** Creates a store with the given tasks. Tests start only the tasks that they need. */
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
  connectRequests(() => {
    const {authorization, runtimeConfig} = store.getState()
    return {address: runtimeConfig.data.API_URL, token: authorization.data}
  })
  return {store, start: () => sagaMiddleware.run(tasks)}
}
