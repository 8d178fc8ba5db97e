import {omit, pick} from 'es-toolkit'

import {now} from '@/platform/clock/clock'

import {on} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {type ApiNotice, dismissApiNotice, setApiNotices} from './actions'

export interface ApiNoticeDismissal {
  snoozedUntil: string
  /** The notice at the time when the user dismissed it. */
  notice: ApiNotice
}

interface ApiNoticesState {
  /** The notices to show until the user dismisses them. Each start begins with none. */
  shown: Readonly<Record<string, ApiNotice>>
  /** Kept by notice for as long as the service publishes it. */
  dismissedNotices: Readonly<Record<string, ApiNoticeDismissal>>
}

const SNOOZE = 2 * 60 * 60 * 1000

export const apiNoticesReducer: SliceReducer<ApiNoticesState> = createSlice({
  initialState: {shown: {}, dismissedNotices: {}},
  cases: [
    on(setApiNotices, ({shown, dismissedNotices}, notices) => {
      const news = notices.filter(notice => !isSnoozed(notice, dismissedNotices[notice.id]))
      return {
        shown: {...Object.fromEntries(news.map(notice => [notice.id, notice])), ...shown},
        dismissedNotices: pick(
          dismissedNotices,
          notices.map(({id}) => id),
        ),
      }
    }),
    on(dismissApiNotice, ({shown, dismissedNotices}, notice) => ({
      shown: omit(shown, [notice.id]),
      dismissedNotices: {
        ...dismissedNotices,
        [notice.id]: {snoozedUntil: new Date(now() + SNOOZE).toISOString(), notice},
      },
    })),
  ],
})

/** A dismissed notice that has changed is shown again at once. */
const isSnoozed = ({updated_at}: ApiNotice, dismissal: ApiNoticeDismissal | undefined) =>
  dismissal !== undefined &&
  updated_at === dismissal.notice.updated_at &&
  Date.parse(dismissal.snoozedUntil) > now()
