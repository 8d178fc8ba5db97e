import {pick} from 'es-toolkit'

import {now} from '@/platform/clock/clock'

import {createSlice} from '../requests/createSlice'
import {type ApiNotice, DISMISS_API_NOTICE, SET_API_NOTICES} from './actions'

export interface ApiNoticeDismissal {
  snoozedUntil: string
  /** As it was when the user dismissed it. */
  notice: ApiNotice
}

export interface ApiNoticesState {
  /** By notice, for as long as the service publishes it. */
  dismissedNotices: Readonly<Record<string, ApiNoticeDismissal>>
}

const SNOOZE = 2 * 60 * 60 * 1000

export const apiNoticesReducer = createSlice<ApiNoticesState>({
  initialState: {dismissedNotices: {}},
  cases: {
    [SET_API_NOTICES]: (state, notices: readonly ApiNotice[] | undefined) =>
      notices
        ? {
            dismissedNotices: pick(
              state.dismissedNotices,
              notices.map(({id}) => id),
            ),
          }
        : state,
    [DISMISS_API_NOTICE]: ({dismissedNotices}, notice: ApiNotice) => ({
      dismissedNotices: {
        ...dismissedNotices,
        [notice.id]: {snoozedUntil: new Date(now() + SNOOZE).toISOString(), notice},
      },
    }),
  },
})
