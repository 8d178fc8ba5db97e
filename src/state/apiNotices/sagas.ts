import axios from 'axios'
import type {SagaIterator} from 'redux-saga'
import {call, put, takeLatest} from 'redux-saga/effects'

import {buildConfig} from '@/platform/buildConfig/buildConfig'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'

import {whenInFront} from '../appState/whenInFront'
import {HTTP_TIMEOUT, httpClient} from '../requests/httpClient'
import {type ApiNotice, FETCH_API_NOTICES, fetchApiNotices, setApiNotices} from './actions'

/** Fetches notices about the service itself, also while nobody is signed in. */
export function* apiNoticesSagas(): SagaIterator<void> {
  yield takeLatest(FETCH_API_NOTICES, checkStatus)
  yield whenInFront(function* () {
    yield put(fetchApiNotices())
  })
}

function* checkStatus(): SagaIterator<void> {
  const notices: readonly ApiNotice[] | null = yield call(nullIfItFails, readNotices)
  if (notices) yield put(setApiNotices(notices))
}

interface StatusCheck {
  response?: {notices?: ApiNotice[]}
}

/** When the service is down, a second address has the same list. */
async function readNotices(): Promise<readonly ApiNotice[]> {
  const {data} = await httpClient<StatusCheck>({url: '/statuscheck'}).catch(() =>
    axios.get<StatusCheck>(buildConfig.SORRY_APP_URL, {timeout: HTTP_TIMEOUT}),
  )
  const notices = data.response?.notices
  if (!Array.isArray(notices)) throw new Error('The status check names no notices')
  return notices
}
