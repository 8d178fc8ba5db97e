import type {SagaIterator} from 'redux-saga'
import {all, call, delay, put, race} from 'redux-saga/effects'

import {deepLinks} from '@/platform/deepLinks/deepLinks'
import type {DeepLinkEvent} from '@/platform/deepLinks/deepLinks.types'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'
import {push} from '@/platform/push/push'
import type {PushMessage} from '@/platform/push/push.types'
import {markViewedWithRelatedBanner} from '@/state/alerts/actions'
import {setInitialNotification} from '@/state/firebaseMessaging/actions'
import {DEFAULT_PATH, reconstruct} from '@/state/router/actions'

import {restoreStoredPlace} from './browserHistory'

const DEEP_LINK_TIME_LIMIT = 2000

type Href = string | null | undefined

/** Opens the link or notification that started the application, else what the page showed before, else the home
 * screen. */
export function* reconstructOnColdStart(): SagaIterator<void> {
  if (yield* restoreStoredPlace()) return
  const hrefs: Href[] = yield all([
    call(getHrefFromDeepLink),
    call(nullIfItFails, deepLinks.readInitialUrl),
    call(getHrefFromNotification),
  ])
  yield put(reconstruct(hrefs.find(Boolean) ?? DEFAULT_PATH))
}

function* getHrefFromDeepLink(): SagaIterator<Href> {
  const {event}: {event?: DeepLinkEvent | null} = yield race({
    event: call(nullIfItFails, readDeepLink),
    tooLate: delay(DEEP_LINK_TIME_LIMIT),
  })
  return toHref(event?.params.href)
}

const readDeepLink = () =>
  new Promise<DeepLinkEvent>((resolve, reject) => {
    const unsubscribe = deepLinks.subscribe(event => {
      unsubscribe()
      if (event.error) reject(new Error(event.error))
      else resolve(event)
    })
  })

function* getHrefFromNotification(): SagaIterator<Href> {
  const message: PushMessage | null = yield call(nullIfItFails, push.readInitialMessage)
  yield put(setInitialNotification(message))
  if (message?.data) yield put(markViewedWithRelatedBanner(message.data))
  return toHref(message?.data?.href)
}

const toHref = (value: unknown): Href => (typeof value === 'string' ? value : null)
