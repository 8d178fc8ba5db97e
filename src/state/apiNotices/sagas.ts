import axios from 'axios'
import type {SagaIterator} from 'redux-saga'
import {call, put, takeLatest} from 'redux-saga/effects'

import {buildConfig} from '@/platform/buildConfig/buildConfig'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'

import {whenInFront} from '../appState/whenInFront'
import {list, needed, record} from '../readers'
import {HTTP_TIMEOUT, httpClient} from '../requests/httpClient'
import {ApiNotice, FETCH_API_NOTICES, fetchApiNotices, setApiNotices} from './actions'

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

const StatusCheck = record({response: needed(record({notices: needed(list(ApiNotice))}))})

/** When the service is down, a second address has the same list. */
async function readNotices(): Promise<readonly ApiNotice[]> {
  const {data} = await httpClient({url: '/statuscheck'}).catch(() =>
    axios.get<unknown>(buildConfig.SORRY_APP_URL, {timeout: HTTP_TIMEOUT}),
  )
  const check = StatusCheck(data)
  if (!check) throw new Error('The status check names no notices')
  return check.response.notices
}
