import {all, put, select, takeEvery, takeLatest} from 'redux-saga/effects'

import {PING} from '../apiHealth/actions'
import {setToken} from '../authorization/actions'
import {selectIsSignedIn} from '../authorization/selectors'
import {type SuccessOf, success} from '../requests/actions'
import type {RootState} from '../rootReducer'
import {setTagsFilter} from '../tripLegStats/actions'
import type {TripLegStatsFilters} from '../tripLegStats/reducer'
import {selectTripLegStatsFilters} from '../tripLegStats/selectors'
import {takeLatestValueChange} from '../valueChanges'
import type {UserAccount} from './account'
import {createAccount, FETCH_ACCOUNT, fetchAccount} from './actions'
import {selectTripLegTags} from './selectors'

export function* userSagas() {
  yield all([
    takeLatest(success(createAccount).is, signInWithNewAccount),
    takeEvery(success(PING), catchUp),
    takeLatestValueChange(selectTripLegTags, removeStaleTripStatsTripLegTags),
  ])
}

function* signInWithNewAccount({payload}: SuccessOf<typeof createAccount>) {
  const {token} = payload.data
  if (token) yield put(setToken(token))
}

/** Fetches the account once when its token shows that it has changed. */
function* catchUp() {
  const isMissing: boolean = yield select(
    (state: RootState) =>
      selectIsSignedIn(state) &&
      state.user.isOutdated &&
      !state.user.loading.some(({type}) => type === FETCH_ACCOUNT),
  )
  if (isMissing) yield put(fetchAccount())
}

/** A deleted tag would still filter the statistics, and could not be deselected. */
function* removeStaleTripStatsTripLegTags(tripLegTags: UserAccount['tripLegTags'] = {}) {
  const {tags}: TripLegStatsFilters = yield select(selectTripLegStatsFilters)
  yield put(setTagsFilter(tags.filter(id => id in tripLegTags)))
}
