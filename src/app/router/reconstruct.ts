import type {SagaIterator} from 'redux-saga'
import {call, put, select, takeLatest} from 'redux-saga/effects'

import {now} from '@/platform/clock/clock'
import {setAppInstanceId} from '@/state/globalNavigationProps/actions'
import {nextAppInstanceId} from '@/state/globalNavigationProps/appInstanceId'
import {selectAppInstanceId} from '@/state/globalNavigationProps/selectors'
import {abortPendingRequests} from '@/state/requests/actions'
import * as router from '@/state/router/actions'

import {findRoute} from './history'
import {routeTable} from './routeTable'

/** Prepares a new tree, and finds out what it shall show. */
function* reconstruct({payload: href}: ReturnType<typeof router.reconstruct>): SagaIterator<void> {
  yield put(abortPendingRequests())
  const previous: string | null = yield select(selectAppInstanceId)
  yield put(setAppInstanceId(nextAppInstanceId(previous, now())))
  const route = yield* findRoute(href!)
  if (route) yield put(router.reconstructing({route}))
}

function* buildTree({payload}: ReturnType<typeof router.reconstructing>): SagaIterator<void> {
  yield call(routeTable[payload.route.pattern].onReconstructing, payload)
  yield put(router.reconstructed())
}

function* goHome(): SagaIterator<void> {
  yield put(router.reconstruct(router.DEFAULT_PATH))
}

export function* watchReconstruct(): SagaIterator<void> {
  yield takeLatest(router.RECONSTRUCTING, buildTree)
  yield takeLatest(router.RECONSTRUCT, reconstruct)
  yield takeLatest(router.ROUTE_NOT_FOUND, goHome)
}
