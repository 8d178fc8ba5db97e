import type {SagaIterator} from 'redux-saga'
import {call, put, race, select, take, takeLatest} from 'redux-saga/effects'

import type {RootState} from '@/state/rootReducer'
import * as router from '@/state/router/actions'
import type {Route} from '@/state/router/parseRoute'

import type {AnyRouteHandler} from './routeHandler'
import {routeTable} from './routeTable'

// Back and forward within the store's own history of hrefs. Of all this only `findRoute` is in use: the buttons and the
// address of a browser are followed by `browserHistory`, and phones go back in the screen host.

const selectHistory = ({router: {history}}: RootState) => history

/** Returns the route that an href opens, if there is one. */
export function* findRoute(href: string): SagaIterator<Route | undefined> {
  yield put(router.route(href))
  const {found}: {found?: ReturnType<typeof router.routeFound>} = yield race({
    found: take(router.ROUTE_FOUND),
    notFound: take(router.ROUTE_NOT_FOUND),
  })
  return found?.payload
}

function* enter(
  href: string,
  entered: typeof router.pushed | typeof router.replaced,
): SagaIterator<void> {
  const route = yield* findRoute(href)
  if (!route) return
  const history: readonly Route[] = yield select(selectHistory)
  yield put(entered({route, previousRoute: history.at(-1)}))
}

function* pop({payload: count}: ReturnType<typeof router.pop>): SagaIterator<void> {
  for (let popped = 0; popped < count; popped += 1) {
    const history: readonly Route[] = yield select(selectHistory)
    const previousRoute = history.at(-1)
    const route = history.at(-2)
    if (!route || !previousRoute || !(yield* findRoute(previousRoute.path))) return
    yield put(router.popped({route, previousRoute}))
  }
}

type Hook = Extract<keyof AnyRouteHandler, `on${string}${'To' | 'From'}`>

const runHooks = (to: Hook, from: Hook) =>
  function* ({payload: change}: ReturnType<typeof router.pushed>): SagaIterator<void> {
    const {route, previousRoute} = change
    const enter = routeTable[route.pattern][to]
    const leave = previousRoute && routeTable[previousRoute.pattern][from]
    if (enter) yield call(enter, change)
    if (leave) yield call(leave, change)
  }

export function* watchHistory(): SagaIterator<void> {
  yield takeLatest(router.PUSH, ({payload}: ReturnType<typeof router.push>) =>
    enter(payload!, router.pushed),
  )
  yield takeLatest(router.REPLACE, ({payload}: ReturnType<typeof router.replace>) =>
    enter(payload!, router.replaced),
  )
  yield takeLatest(router.POP, pop)
  yield takeLatest(router.PUSHED, runHooks('onPushedTo', 'onPushedFrom'))
  yield takeLatest(router.POPPED, runHooks('onPoppedTo', 'onPoppedFrom'))
  yield takeLatest(router.REPLACED, runHooks('onReplacedTo', 'onReplacedFrom'))
}
