import {compact} from 'es-toolkit'

import type {FollowedMessage} from '../firebaseMessaging/followedMessage'
import {listWithGaps} from '../readers'
import {createPlainAction} from '../requests/actions'
import {inOneBatch} from '../requests/batch'
import {changing} from '../requests/change'
import {lostAnswerCheck} from '../requests/lostAnswer'
import {path} from '../requests/path'
import {fetchUnviewedMessagesCount} from '../vehicles/actions'
import {type AlertMessage, ReceivedAlert} from './alertMessage'
import {ALERTS_SCREEN_TAB_SOURCES, type AlertSource} from './sources'

const MESSAGES_URL = '/useraccounts/messages'
export const PAGE_LENGTH = 50

interface AlertsToFetch {
  vehicleId: string
  channel?: string
  archived?: boolean
  limit?: number
  /** The id of the oldest message that is shown: the answer holds only older ones. */
  before?: string
  source?: readonly AlertSource[]
  viewed?: boolean | null
}

/** The length tells whether there are more, so it stays as it was sent. */
const page = listWithGaps(ReceivedAlert)

export const FETCH_ALERTS = 'alerts/FETCH_ALERTS'
export const fetchAlerts = createPlainAction(
  FETCH_ALERTS,
  ({
    vehicleId,
    channel = 'push',
    archived,
    limit = PAGE_LENGTH,
    before,
    source,
    viewed,
  }: AlertsToFetch) => ({
    request: {
      url: MESSAGES_URL,
      params: {vehicleId, channel, archived, limit, before, source, viewed},
      answer: page,
    },
  }),
  ({vehicleId, archived, source, before}) => ({
    vehicleId,
    before,
    // Each tab loads older messages independently.
    requestTaskIdentifier: [FETCH_ALERTS, vehicleId, archived, source, before].join(),
  }),
)

const {drive, vehicle, care, all} = ALERTS_SCREEN_TAB_SOURCES

/** The pages that are fetched for the alerts screen, one for each tab. */
export const PAGES: readonly {sources: readonly AlertSource[]; archived: boolean}[] = [
  {sources: drive, archived: false},
  {sources: vehicle, archived: false},
  {sources: care, archived: false},
  {sources: all, archived: true},
]

export const BULK_FETCH_ALERTS_FOR_ALERTS_SCREEN = 'alerts/BULK_FETCH_ALERTS_FOR_ALERTS_SCREEN'
/** The newest messages of each tab. */
export const bulkFetchAlertsForAlertsScreen = createPlainAction(
  BULK_FETCH_ALERTS_FOR_ALERTS_SCREEN,
  ({vehicleId}: {vehicleId: string}) => ({
    request: inOneBatch(
      PAGES.map(({sources: source, archived}) => fetchAlerts({vehicleId, archived, source})),
    ),
  }),
  ({vehicleId}) => ({
    vehicleId,
    // The address is the same for all vehicles.
    requestTaskIdentifier: [BULK_FETCH_ALERTS_FOR_ALERTS_SCREEN, vehicleId].join(),
  }),
)

/** The messages of a vehicle that are changed. */
export interface ChangedAlerts {
  vehicleId: string
  messageIds: readonly string[]
  /** Also changes all older messages of the tab, which are not loaded yet. */
  rest?: {sources: readonly AlertSource[]; archived: boolean; before: string}
}

interface OneAlert {
  vehicleId: string
  messageId: string
}

const changingAlerts = ({vehicleId, messageIds}: ChangedAlerts) =>
  changing([{vehicleId, messageIds}], {
    records: messageIds.map(messageId => `${vehicleId}/messages/${messageId}`),
    fetchAgain: () => [bulkFetchAlertsForAlertsScreen({vehicleId})],
  })
const changingOneAlert = ({vehicleId, messageId}: OneAlert) =>
  changingAlerts({vehicleId, messageIds: [messageId]})

const postIds =
  (url: string) =>
  ({messageIds}: {messageIds: readonly string[]}) => ({
    request: {url, method: 'POST', data: messageIds},
  })

export const ARCHIVE_ALERTS = 'alerts/ARCHIVE_ALERTS'
/** Pins messages, which also marks them as viewed. */
export const archiveAlerts = createPlainAction(
  ARCHIVE_ALERTS,
  postIds('/messages/mark-archived'),
  changingAlerts,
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
  changingOneAlert,
)

export const UNARCHIVE_ALERTS = 'alerts/UNARCHIVE_ALERTS'
export const unarchiveAlerts = createPlainAction(
  UNARCHIVE_ALERTS,
  postIds('/messages/mark-archived?archived=false'),
  changingAlerts,
)

export const DELETE_ALERT = 'alerts/DELETE_ALERT'
export const deleteAlert = createPlainAction(
  DELETE_ALERT,
  ({messageId}: OneAlert) => ({request: {url: path`/messages/${messageId}`, method: 'DELETE'}}),
  changingOneAlert,
)

export const DELETE_ALERTS = 'alerts/DELETE_ALERTS'
export const deleteAlerts = createPlainAction(
  DELETE_ALERTS,
  postIds('/messages/mark-deleted'),
  changingAlerts,
)

interface AlertsOfSources {
  vehicleId: string
  sources: readonly AlertSource[]
  channel?: string
}

interface AlertsToClear extends AlertsOfSources {
  archived?: boolean
  /** The messages that are shown, newest first. */
  alerts: readonly AlertMessage[]
}

export const DELETE_ALL_ALERTS = 'alerts/DELETE_ALL_ALERTS'
/** Clears all pinned messages of the sources, or with `archived` false all that are not pinned. */
export const deleteAllAlerts = createPlainAction(
  DELETE_ALL_ALERTS,
  ({vehicleId, sources, channel = 'push', archived = true}: AlertsToClear) => ({
    request: {
      url: path`/vehicles/${vehicleId}/messages/markDeleted`,
      method: 'POST',
      params: {archived, channel, source: sources},
    },
  }),
  ({vehicleId, sources, archived = true, alerts}) => {
    const messageIds = alerts.map(({_id}) => _id)
    const rest = {sources, archived, before: alerts.at(-1)?.created_at ?? ''}
    return changing([{vehicleId, messageIds, rest}], {
      records: [`${vehicleId}/messages`],
      fetchAgain: () => [bulkFetchAlertsForAlertsScreen({vehicleId})],
      // Sent again, this would also clear messages that arrived meanwhile.
      whenUnanswered: lostAnswerCheck({
        read: () => bulkFetchAlertsForAlertsScreen({vehicleId}),
        find({reading}) {
          if (!reading) return null
          const left = reading.data.flatMap(({data}) => compact(data ?? []))
          return left.some(({_id}) => messageIds.includes(_id)) ? null : true
        },
      }),
    })
  },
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
  ({vehicleId, sources}) =>
    changing([{vehicleId, sources}], {
      records: [`${vehicleId}/messages`],
      fetchAgain: () => [fetchUnviewedMessagesCount({vehicleId})],
      // Sent again, this would also mark messages that arrived meanwhile.
      whenUnanswered: 'giveUp',
      isUnasked: true,
    }),
)

export const MARK_VIEWED = 'alerts/MARK_VIEWED'
export const markViewed = createPlainAction(
  MARK_VIEWED,
  postIds('/messages/mark-viewed'),
  ({messageIds, vehicleId}: {messageIds: readonly string[]; vehicleId?: string}) =>
    changing([{messageIds, vehicleId}], {records: [], isUnasked: true}),
)

/** The messages that the user is looking at. */
export interface LookedAt {
  vehicleId: string
  sources: readonly AlertSource[]
}

export const LOOK_AT = 'alerts/LOOK_AT'
/** Reports that the user is looking at these messages, and how many of them are new. They stay marked as new on
 * the screen until he leaves, although the service counts them as viewed from now on. */
export const lookAt = createPlainAction<LookedAt & {count: number}>(LOOK_AT)

export const LOOK_AWAY = 'alerts/LOOK_AWAY'
export const lookAway = createPlainAction(LOOK_AWAY)

export const MARK_VIEWED_WITH_RELATED_BANNER = 'alerts/MARK_VIEWED_WITH_RELATED_BANNER'
/** Marks the message of a notification that the user has opened, and the banner about the same event. */
export const markViewedWithRelatedBanner = createPlainAction<FollowedMessage>(
  MARK_VIEWED_WITH_RELATED_BANNER,
)
