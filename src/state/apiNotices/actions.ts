import {createPlainAction} from '../requests/actions'

/** A notice about the service itself, such as an outage. */
export interface ApiNotice {
  id: string
  subject?: string
  /** A page with details. */
  link?: string
  updated_at: string
  /** The last one is the latest. */
  updates?: {content: string}[]
}

export const FETCH_API_NOTICES = 'apiNotices/FETCH_API_NOTICES'
export const fetchApiNotices = createPlainAction(FETCH_API_NOTICES)

export const SET_API_NOTICES = 'apiNotices/SET_API_NOTICES'
export const setApiNotices = createPlainAction<readonly ApiNotice[]>(SET_API_NOTICES)

export const DISMISS_API_NOTICE = 'apiNotices/DISMISS_API_NOTICE'
/** Hides a notice for two hours, or until it changes. */
export const dismissApiNotice = createPlainAction<ApiNotice>(DISMISS_API_NOTICE)
