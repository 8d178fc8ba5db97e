import {all, put, select, takeLatest} from 'redux-saga/effects'

import type {SignInAnswer} from '../authentication/actions'
import {type AuthToken, setToken} from '../authorization/actions'
import {type ResponsePayload, type StatusAction, success} from '../requests/actions'
import {setTagsFilter} from '../tripLegStats/actions'
import type {TripLegStatsFilters} from '../tripLegStats/reducer'
import {selectTripLegStatsFilters} from '../tripLegStats/selectors'
import {takeLatestValueChange} from '../valueChanges'
import type {UserAccount} from './account'
import {CREATE_ACCOUNT} from './actions'
import {selectTripLegTags} from './selectors'

export function* userSagas() {
  yield all([
    takeLatest(success(CREATE_ACCOUNT), signInWithNewAccount),
    takeLatestValueChange(selectTripLegTags, removeStaleTripStatsTripLegTags),
  ])
}

function* signInWithNewAccount({
  payload,
}: StatusAction<ResponsePayload<SignInAnswer & {token?: AuthToken}>>) {
  const {token} = payload!.data
  if (token) yield put(setToken(token))
}

/** A tag that is no more would go on leaving trips out of the statistics, and could not be unticked. */
function* removeStaleTripStatsTripLegTags(tripLegTags: UserAccount['tripLegTags'] = {}) {
  const {tags}: TripLegStatsFilters = yield select(selectTripLegStatsFilters)
  yield put(setTagsFilter(tags.filter(id => id in tripLegTags)))
}
