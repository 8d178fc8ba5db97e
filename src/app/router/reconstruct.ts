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

/** Shows what an href opens. */
function* reconstruct({payload: href}: ReturnType<typeof router.reconstruct>): SagaIterator<void> {
  const route = yield* findRoute(href!)
  if (route) yield put(router.reconstructing({route}))
}

function* buildTree({payload}: ReturnType<typeof router.reconstructing>): SagaIterator<void> {
  const {keepsTree, onReconstructing} = routeTable[payload.route.pattern]
  // Where the open screens stay, their requests go on, and they keep their inputs.
  if (!keepsTree?.(payload.route)) {
    yield put(abortPendingRequests())
    yield* beginTree()
  }
  yield call(onReconstructing, payload)
  yield put(router.reconstructed())
}

/** Gives the new screens an id under which their inputs are stored apart from those of the screens before. */
export function* beginTree(): SagaIterator<void> {
  const previous: string | null = yield select(selectAppInstanceId)
  yield put(setAppInstanceId(nextAppInstanceId(previous, now())))
}

function* goHome(): SagaIterator<void> {
  yield put(router.reconstruct(router.DEFAULT_PATH))
}

export function* watchReconstruct(): SagaIterator<void> {
  yield takeLatest(router.RECONSTRUCTING, buildTree)
  yield takeLatest(router.RECONSTRUCT, reconstruct)
  yield takeLatest(router.ROUTE_NOT_FOUND, goHome)
}
