import type {SagaIterator} from 'redux-saga'
import {all, call, delay, put, race, select, take, takeLatest} from 'redux-saga/effects'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {screen} from '@/navigation/rootLayout'
import {showAlert} from '@/platform/dialogs/dialogs'
import type {AlertButton} from '@/platform/dialogs/dialogs.types'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'
import {requestStoreReview} from '@/platform/storeReview/storeReview'
import {onAppStateChange} from '@/state/appState/onAppStateChange'
import {LOGOUT} from '@/state/authentication/actions'
import {selectIsSignedIn} from '@/state/authorization/selectors'
import {watchForSignOut} from '@/state/requests/session'
import {
  getAccountReviewStatus,
  type ReviewStatus,
  submitDeclined,
  submitFeedback,
  submitReviewed,
} from '@/state/reviews/actions'
import type {RootState} from '@/state/rootReducer'
import {RECONSTRUCTED} from '@/state/router/actions'
import {takeLatestValueChange} from '@/state/valueChanges'

/** In milliseconds. The user has come for something else, and is not disturbed at once. */
const TIME_TO_ARRIVE = 10_000

/** Asks the user for a review when the service allows it. */
export function* reviewsSagas(): SagaIterator<void> {
  yield all([
    call(askServiceOnReturn),
    takeLatest(RECONSTRUCTED, function* (): SagaIterator<void> {
      yield takeLatestValueChange(selectIsSignedIn, askService)
    }),
    takeLatestValueChange(selectReviewState, askUntilSignOut),
  ])
}

const askServiceOnReturn = onAppStateChange('active', function* (state) {
  const isSignedIn: boolean = yield select(selectIsSignedIn)
  if (state === 'active') yield call(askService, isSignedIn)
})

function* askService(isSignedIn: boolean): SagaIterator<void> {
  if (isSignedIn) yield put(getAccountReviewStatus())
}

const selectReviewState = ({reviews}: RootState) => reviews.data?.state

function* askUntilSignOut(state: ReviewStatus['state']): SagaIterator<void> {
  const ask = state && questions[state]
  if (ask) yield race([call(askLater, ask), take(LOGOUT)])
}

function* askLater(ask: () => SagaIterator<void>): SagaIterator<void> {
  yield delay(TIME_TO_ARRIVE)
  yield call(ask)
}

const questions: Record<NonNullable<ReviewStatus['state']>, (() => SagaIterator<void>) | null> = {
  eligible: askUser,
  review: askForReview,
  ineligible: null,
}

function* askForReview(): SagaIterator<void> {
  yield put(submitReviewed())
  yield call(nullIfItFails, requestStoreReview)
}

type Opinion = 'great' | 'none' | 'needsWork'

function* askUser(): SagaIterator<void> {
  const opinion: Opinion = yield call(readOpinion)
  if (opinion === 'great') yield call(askForReview)
  if (opinion === 'none') yield put(submitDeclined())
  if (opinion === 'needsWork') {
    yield put(submitFeedback())
    yield call(nullIfItFails, openForm)
  }
}

const readOpinion = () =>
  new Promise<Opinion>(resolve => {
    const buttons: AlertButton[] = [
      {text: 'Quorvel is great!', onPress: () => resolve('great')},
      {text: 'Dismiss', style: 'cancel', onPress: () => resolve('none')},
      {text: 'Needs work', onPress: () => resolve('needsWork')},
    ]
    const message = 'Your feedback helps make Quorvel better.'
    // He may sign out before the alert is shown.
    const hasSignedOut = watchForSignOut()
    const isStillWanted = () => !hasSignedOut()
    showAlert('How are we doing?', message, buttons, {isUninvited: true, isStillWanted})
  })

const openForm = () =>
  ForwardNavigation.showModal({
    stack: {children: [screen('JotFormScreen', {formPath: 'we-listen'})]},
  })
