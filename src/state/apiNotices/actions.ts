import {list, moment, needed, type Read, record, text} from '../readers'
import {createPlainAction} from '../requests/actions'

/** A notice about the service itself, such as an outage. */
export const ApiNotice = record({
  id: needed(text),
  subject: text,
  /** A page with details. */
  link: text,
  updated_at: moment,
  /** The last one is the latest. */
  updates: list(record({content: needed(text)})),
})
export type ApiNotice = Read<typeof ApiNotice>

export const FETCH_API_NOTICES = 'apiNotices/FETCH_API_NOTICES'
export const fetchApiNotices = createPlainAction(FETCH_API_NOTICES)

export const SET_API_NOTICES = 'apiNotices/SET_API_NOTICES'
export const setApiNotices = createPlainAction<readonly ApiNotice[]>(SET_API_NOTICES)

export const DISMISS_API_NOTICE = 'apiNotices/DISMISS_API_NOTICE'
/** Hides a notice for two hours, or until it changes. */
export const dismissApiNotice = createPlainAction<ApiNotice>(DISMISS_API_NOTICE)
