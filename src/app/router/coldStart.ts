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

/** In milliseconds. What does not answer by then keeps the user from his first screen no longer. */
const TIME_LIMIT = 2000

type Href = string | null | undefined

/** Opens the link or notification that started the application, else what the page showed before, else the home
 * screen. */
export function* reconstructOnColdStart(): SagaIterator<void> {
  if (yield* restoreStoredPlace()) return
  const hrefs: Href[] = yield all([
    call(getHrefFromDeepLink),
    call(readInTime, deepLinks.readInitialUrl),
    call(getHrefFromNotification),
  ])
  yield put(reconstruct(hrefs.find(Boolean) ?? DEFAULT_PATH))
}

function* getHrefFromDeepLink(): SagaIterator<Href> {
  const event: DeepLinkEvent | null = yield call(readInTime, readDeepLink)
  return toHref(event?.params.href)
}

function* readInTime<Answer>(read: () => Promise<Answer>): SagaIterator<Answer | null> {
  const {answer = null}: {answer?: Answer | null} = yield race({
    answer: call(nullIfItFails, read),
    tooLate: delay(TIME_LIMIT),
  })
  return answer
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
  const message: PushMessage | null = yield call(readInTime, push.readInitialMessage)
  yield put(setInitialNotification(message))
  if (message?.data) yield put(markViewedWithRelatedBanner(message.data))
  return toHref(message?.data?.href)
}

const toHref = (value: unknown): Href => (typeof value === 'string' ? value : null)
