import {eventChannel, type SagaIterator} from 'redux-saga'
import {put, take, takeEvery, takeLatest} from 'redux-saga/effects'

import {deepLinks} from '@/platform/deepLinks/deepLinks'
import type {DeepLinkEvent} from '@/platform/deepLinks/deepLinks.types'
import {createPlainAction} from '@/state/requests/actions'
import {RECONSTRUCTED} from '@/state/router/actions'

import {followLink} from './followLink'

export const LINK_CLICKED = 'deepLink/LINK_CLICKED'
export const linkClicked = createPlainAction<DeepLinkEvent['params']>(LINK_CLICKED)

/** Follows links that the user opens while the application runs. Until the first screens are there, the cold
 * start handles them. */
export function* deepLinkSagas(): SagaIterator<void> {
  yield takeLatest(RECONSTRUCTED, listen)
  yield takeEvery(LINK_CLICKED, follow)
}

function* listen(): SagaIterator<void> {
  const events = eventChannel<DeepLinkEvent>(deepLinks.subscribe)
  try {
    while (true) {
      const {error, params}: DeepLinkEvent = yield take(events)
      if (!error && params['+clicked_branch_link']) yield put(linkClicked(params))
    }
  } finally {
    events.close()
  }
}

function follow({payload}: ReturnType<typeof linkClicked>) {
  const href = payload?.href
  if (typeof href === 'string' && href) followLink(href)
}
