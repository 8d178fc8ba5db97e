import {isEqual} from 'es-toolkit'
import type {SagaIterator} from 'redux-saga'
import {call, takeLatest} from 'redux-saga/effects'

import {crashReporter} from '@/platform/crash/crash'
import type {CrashReportUser} from '@/platform/crash/crash.types'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'
import {LAUNCHING} from '@/state/app/actions'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {getCodeBundleId} from '@/state/requests/codeBundleId'
import type {RootState} from '@/state/rootReducer'
import {getStore} from '@/state/store'
import {takeLatestValueChange} from '@/state/valueChanges'

const selectCrashReportUser = (state: RootState): CrashReportUser => ({
  id: getAuthorizedUserId(state),
  email: state.user.data?.email,
  name: state.user.data?.fullName,
})

/** The user named in crash reports; nobody before the sign-in. */
export const readCrashReportUser = () => selectCrashReportUser(getStore().getState())

/** Keeps the user and the code's version up to date for reports that the phone's system makes itself. */
export function* crashReportSagas(): SagaIterator<void> {
  yield takeLatest(LAUNCHING, function* (): SagaIterator<void> {
    const codeBundleId: string | null = yield call(nullIfItFails, getCodeBundleId)
    if (codeBundleId) crashReporter.addMetadata('app', 'codeBundleId', codeBundleId)
  })
  yield takeLatestValueChange(selectCrashReportUser, isEqual, user => {
    if (user.id) crashReporter.setUser(user)
  })
}
