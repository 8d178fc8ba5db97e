import {takeEvery} from 'redux-saga/effects'

import {showAlert} from '@/platform/dialogs/dialogs'

import {error, type RequestErrorPayload, type StatusAction} from '../requests/actions'
import {hasSessionExpired} from '../requests/session'
import {
  BULK_ASSOCIATE_TRIP_TAG,
  BULK_DELETE_TRIP,
  BULK_DISSOCIATE_TRIP_TAG,
  DELETE_TRIP,
} from './actions'

const notDeleted = ['Oops', 'We were unable to successfully delete your trip.'] as const

const messages: Record<string, readonly [title: string, message: string]> = {
  [error(DELETE_TRIP)]: notDeleted,
  [error(BULK_DELETE_TRIP)]: notDeleted,
  [error(BULK_ASSOCIATE_TRIP_TAG)]: ['Unable to tag trip', 'Unable to tag trip, please try again.'],
  [error(BULK_DISSOCIATE_TRIP_TAG)]: [
    'Unable to untag trip',
    'Unable to untag trip, please try again.',
  ],
}

export function* tripsSagas() {
  yield takeEvery(Object.keys(messages), showFailure)
}

function showFailure({type, payload, meta}: StatusAction<RequestErrorPayload>) {
  if (!hasSessionExpired(payload, meta)) showAlert(...messages[type]!)
}
