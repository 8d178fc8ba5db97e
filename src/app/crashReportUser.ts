import type {CrashReportUser} from '@/platform/crash/crash.types'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {getStore} from '@/state/store'

/** Whose application it is at the moment of the report; nobody's before the sign-in. */
export function readCrashReportUser(): CrashReportUser {
  const state = getStore().getState()
  return {
    id: getAuthorizedUserId(state),
    email: state.user.data?.email,
    name: state.user.data?.fullName,
  }
}
