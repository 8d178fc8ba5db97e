import {takeEvery} from 'redux-saga/effects'

import type {Action, ResponsePayload} from '../requests/actions'
import {setServerDate} from './serverClock'

export function* serverOffsetSagas() {
  yield takeEvery(hasDate, ({payload}: Action<ResponsePayload>) => {
    setServerDate(payload!.headers.date!)
  })
}

const hasDate = ({payload}: {type: string; payload?: Partial<ResponsePayload>}) =>
  Boolean(payload?.headers?.date)
