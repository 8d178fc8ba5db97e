import {put, select, takeEvery} from 'redux-saga/effects'

import {showAlert} from '@/platform/dialogs/dialogs'

import {error, type StatusAction} from '../requests/actions'
import type {RootState} from '../rootReducer'
import {fetchDaysForMultipleMonths} from '../tripDays/actions'
import {buildMonthLabel, parseMonthId} from '../tripMonths/month'
import {getVehicleByVehicleId} from '../vehicles/selectors'
import {
  BULK_ASSOCIATE_TRIP_TAG,
  BULK_DELETE_TRIP,
  BULK_DISSOCIATE_TRIP_TAG,
  DELETE_TRIP,
  type TripToDelete,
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
  yield takeEvery(Object.keys(messages), tellAndUndo)
}

/** The lists have shown the change already, and of several trips some may really have changed: only the
 * service knows what is left. */
function* tellAndUndo({type, meta}: StatusAction<unknown, {trips: readonly TripToDelete[]}>) {
  showAlert(...messages[type]!)
  const vehicleIds = new Set(meta!.trips.map(({vehicleId}) => vehicleId))
  for (const vehicleId of vehicleIds) {
    const request: ReturnType<typeof fetchDaysAgain> = yield select(fetchDaysAgain, vehicleId)
    if (request) yield put(request)
  }
}

function fetchDaysAgain(state: RootState, vehicleId: string) {
  const monthIds = state.tripDays.fetchedMonthIds[vehicleId]
  if (!monthIds?.length) return null
  return fetchDaysForMultipleMonths({
    vehicleId,
    utcOffset: getVehicleByVehicleId(state, {vehicleId})?.utcOffset,
    months: monthIds.map(monthId => {
      const {year, month} = parseMonthId(monthId)
      return {year, month, label: buildMonthLabel(year, month)}
    }),
  })
}
