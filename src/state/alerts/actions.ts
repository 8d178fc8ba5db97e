import {keyBy} from 'es-toolkit'

import type {FollowedMessage} from '../firebaseMessaging/followedMessage'
import {optimistically} from '../optimisticChanges'
import {
  type Action,
  type BatchRequestItem,
  createPlainAction,
  type RequestConfig,
  type RequestErrorPayload,
  shownAtOnce,
} from '../requests/actions'
import {path} from '../requests/path'
import type {AlertMessage} from './alertMessage'
import {ALERTS_SCREEN_TAB_SOURCES, type AlertSource} from './sources'

const MESSAGES_URL = '/useraccounts/messages'
const PAGE = 50

interface AlertsToFetch {
  vehicleId: string
  channel?: string
  archived?: boolean
  limit?: number
  /** The oldest message that is on show: only older ones are answered. */
  before?: string
  source?: readonly AlertSource[]
  viewed?: boolean | null
}

export const FETCH_ALERTS = 'alerts/FETCH_ALERTS'
export const fetchAlerts = createPlainAction(
  FETCH_ALERTS,
  ({
    vehicleId,
    channel = 'push',
    archived,
    limit = PAGE,
    before,
    source,
    viewed,
  }: AlertsToFetch) => ({
    request: {
      url: MESSAGES_URL,
      params: {vehicleId, channel, archived, limit, before, source, viewed},
    },
  }),
  ({vehicleId}) => ({vehicleId}),
)

export const BULK_FETCH_ALERTS_FOR_ALERTS_SCREEN = 'alerts/BULK_FETCH_ALERTS_FOR_ALERTS_SCREEN'
/** The newest messages of each tab. They take the place of all that is stored of the vehicle. */
export const bulkFetchAlertsForAlertsScreen = createPlainAction(
  BULK_FETCH_ALERTS_FOR_ALERTS_SCREEN,
  ({vehicleId}: {vehicleId: string}) => {
    const {drive, vehicle, care, all} = ALERTS_SCREEN_TAB_SOURCES
    const toItem = (source: readonly AlertSource[], archived: boolean): BatchRequestItem => ({
      url: MESSAGES_URL,
      method: 'GET',
      query: {vehicleId, channel: 'push', archived, limit: PAGE, source},
    })
    return {
      request: {
        url: '/batch',
        method: 'POST',
        data: [
          toItem(drive, false),
          toItem(vehicle, false),
          toItem(care, false),
          toItem(all, true),
        ],
      },
    }
  },
  ({vehicleId}) => ({vehicleId}),
)

interface ListedAlerts {
  vehicleId: string
  messageIds: readonly string[]
}

interface OneAlert {
  vehicleId: string
  messageId: string
}

const toMeta = ({vehicleId, messageIds}: ListedAlerts) => ({vehicleId, messageIds, ...shownAtOnce})
const toMetaOfOne = ({vehicleId, messageId}: OneAlert) =>
  toMeta({vehicleId, messageIds: [messageId]})

const postIds =
  (url: string) =>
  ({messageIds}: {messageIds: readonly string[]}) => ({
    request: {url, method: 'POST', data: messageIds},
  })

export const ARCHIVE_ALERTS = 'alerts/ARCHIVE_ALERTS'
/** Pins messages. */
export const archiveAlerts = createPlainAction(
  ARCHIVE_ALERTS,
  postIds('/messages/mark-archived'),
  toMeta,
)

export const UNARCHIVE_ALERT = 'alerts/UNARCHIVE_ALERT'
export const unarchiveAlert = createPlainAction(
  UNARCHIVE_ALERT,
  ({messageId}: OneAlert) => ({
    request: {
      url: path`/messages/${messageId}`,
      method: 'PATCH',
      data: [{op: 'add', path: '/archived', value: false}],
    },
  }),
  toMetaOfOne,
)

export const UNARCHIVE_ALERTS = 'alerts/UNARCHIVE_ALERTS'
export const unarchiveAlerts = createPlainAction(
  UNARCHIVE_ALERTS,
  postIds('/messages/mark-archived?archived=false'),
  toMeta,
)

export const DELETE_ALERT = 'alerts/DELETE_ALERT'
export const deleteAlert = createPlainAction(
  DELETE_ALERT,
  ({messageId}: OneAlert) => ({request: {url: path`/messages/${messageId}`, method: 'DELETE'}}),
  toMetaOfOne,
)

export const DELETE_ALERTS = 'alerts/DELETE_ALERTS'
export const deleteAlerts = createPlainAction(
  DELETE_ALERTS,
  postIds('/messages/mark-deleted'),
  toMeta,
)

interface AlertsOfSources {
  vehicleId: string
  sources: readonly AlertSource[]
  channel?: string
}

export const DELETE_ALL_ALERTS = 'alerts/DELETE_ALL_ALERTS'
/** Clears the pinned messages of the sources, or with `archived` false those that are not pinned. */
export const deleteAllAlerts = createPlainAction(
  DELETE_ALL_ALERTS,
  ({
    vehicleId,
    sources,
    channel = 'push',
    archived = true,
  }: AlertsOfSources & {archived?: boolean}) => ({
    request: {
      url: path`/vehicles/${vehicleId}/messages/markDeleted`,
      method: 'POST',
      params: {archived, channel, source: sources},
    },
  }),
  ({vehicleId, sources, archived = true}) => ({vehicleId, sources, archived, ...shownAtOnce}),
)

export const MARK_ALL_VIEWED = 'alerts/MARK_ALL_VIEWED'
export const markAllViewed = createPlainAction(
  MARK_ALL_VIEWED,
  ({vehicleId, sources, channel = 'push'}: AlertsOfSources) => ({
    request: {
      url: path`/vehicles/${vehicleId}/messages/markViewed`,
      method: 'POST',
      params: {channel, source: sources},
    },
  }),
  ({vehicleId, sources, channel}) => ({
    vehicleId,
    sources,
    channel,
    requestTaskIdentifier: sources.join(),
  }),
)

export const MARK_VIEWED = 'alerts/MARK_VIEWED'
export const markViewed = createPlainAction(
  MARK_VIEWED,
  postIds('/messages/mark-viewed'),
  // Following a notification rebuilds the navigation tree, which ends what is under way.
  ({messageIds}) => ({messageIds, ...shownAtOnce}),
)

export const SET_ALERTS = 'alerts/SET_ALERTS'
/** Puts messages into the store, in the place of those with their ids. */
export const setAlerts = createPlainAction(
  SET_ALERTS,
  ({alerts}: {vehicleId: string; alerts: Readonly<Record<string, AlertMessage>>}) => alerts,
  ({vehicleId}) => ({vehicleId}),
)

export const SET_VIEWED = 'alerts/SET_VIEWED'
export const setViewed = createPlainAction<ListedAlerts & {viewed?: boolean}>(SET_VIEWED)

export const SET_ALL_VIEWED = 'alerts/SET_ALL_VIEWED'
export const setAllViewed = createPlainAction<Omit<AlertsOfSources, 'channel'>>(SET_ALL_VIEWED)

export const MARK_VIEWED_WITH_RELATED_BANNER = 'alerts/MARK_VIEWED_WITH_RELATED_BANNER'
/** Marks the message of a notification that the user has followed, and the banner that tells the same. */
export const markViewedWithRelatedBanner = createPlainAction<FollowedMessage>(
  MARK_VIEWED_WITH_RELATED_BANNER,
)

interface AlertsOnShow {
  vehicleId: string
  /** As they are now. */
  alerts: readonly AlertMessage[]
}

/** Sends a change of messages that are on show, and puts them back as they were if it fails. */
export function changeAlerts<Request extends Action<{request: RequestConfig}>>(
  request: Request,
  {vehicleId, alerts}: AlertsOnShow,
  options: {apply?: readonly Action[]; onFailure?: (failure: RequestErrorPayload) => void} = {},
) {
  return optimistically(request, {
    ...options,
    subject: idsOf(alerts).join(' '),
    restore: [
      // The vehicle counts impacts by whether their messages are viewed.
      setViewed({vehicleId, messageIds: idsOf(alerts.filter(isUnviewed)), viewed: false}),
      setAlerts({vehicleId, alerts: keyBy(alerts, ({_id}) => _id)}),
    ],
  })
}

/** Pins messages, which counts as having seen them. */
export function pinAlerts(
  {vehicleId, alerts}: AlertsOnShow,
  onFailure?: (failure: RequestErrorPayload) => void,
) {
  const listed = {vehicleId, messageIds: idsOf(alerts)}
  return changeAlerts(
    archiveAlerts(listed),
    {vehicleId, alerts},
    {apply: [setViewed(listed)], onFailure},
  )
}

const idsOf = (alerts: readonly AlertMessage[]) => alerts.map(({_id}) => _id)

const isUnviewed = ({viewed}: AlertMessage) => !viewed
