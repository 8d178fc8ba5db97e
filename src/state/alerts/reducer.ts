import {compact, isEmptyObject, keyBy, mapValues, orderBy} from 'es-toolkit'

import {LOGGED_OUT} from '../authentication/actions'
import {keepIfEqual} from '../keepIfEqual'
import {success} from '../requests/actions'
import {on, onEach} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestLists,
  type SliceReducer,
} from '../requests/createSlice'
import {
  archiveAlerts,
  bulkFetchAlertsForAlertsScreen,
  type ChangedAlerts,
  deleteAlert,
  deleteAlerts,
  deleteAllAlerts,
  fetchAlerts,
  type LookedAt,
  lookAt,
  lookAway,
  markAllViewed,
  markViewed,
  PAGE_LENGTH,
  PAGES,
  unarchiveAlert,
  unarchiveAlerts,
} from './actions'
import type {AlertMessage} from './alertMessage'

type Messages = Readonly<Record<string, AlertMessage>>

interface AlertsState extends RequestLists {
  /** By vehicle, then by id. */
  data: Readonly<Record<string, Messages>>
  /** What the user is looking at, and how many new messages lie further down than the list is loaded. */
  lookedAt: (LookedAt & {newFurtherDown: number}) | null
}

interface OfVehicle {
  vehicleId: string
}

export const alertsReducer: SliceReducer<AlertsState> = createSlice({
  initialState: {data: {}, lookedAt: null, ...noRequests},
  requests: [
    fetchAlerts,
    bulkFetchAlertsForAlertsScreen,
    archiveAlerts,
    unarchiveAlert,
    unarchiveAlerts,
    deleteAlert,
    deleteAlerts,
    deleteAllAlerts,
    markAllViewed,
    markViewed,
  ],
  cases: [
    // When the user comes back to a list after a while, its newest messages have been fetched again.
    on(success(fetchAlerts), (state, {data}, {meta}) =>
      meta.before || isJoined(state.data[meta.vehicleId], compact(data))
        ? add(state, meta, byId(compact(data)))
        : state,
    ),
    on(success(bulkFetchAlertsForAlertsScreen), (state, {data}, {meta}) =>
      renewNewest(
        state,
        meta,
        data.map(item => compact(item.data ?? [])),
      ),
    ),
    onEach(archiveAlerts, changeMeant({archived: true, viewed: true, isMoved: true})),
    onEach([unarchiveAlert, unarchiveAlerts], changeMeant({archived: false, isMoved: true})),
    onEach([deleteAlert, deleteAlerts, deleteAllAlerts], dropMeant),
    onEach(markViewed, (state, {messageIds}) =>
      Object.keys(state.data).reduce(
        (changed, vehicleId) =>
          change(changed, {vehicleId}, ({_id}) => messageIds.includes(_id), {viewed: true}),
        state,
      ),
    ),
    on(lookAt, beginToLook),
    on(lookAway, state =>
      state.lookedAt
        ? {
            ...change(state, state.lookedAt, isBeforeUser(state, state.lookedAt), {viewed: true}),
            lookedAt: null,
          }
        : state,
    ),
  ],
  resetOn: LOGGED_OUT,
})

const byId = (messages: readonly AlertMessage[]): Messages => keyBy(messages, ({_id}) => _id)

const store = (state: AlertsState, {vehicleId}: OfVehicle, messages: Messages): AlertsState => ({
  ...state,
  data: {
    ...state.data,
    [vehicleId]: mapValues(messages, (message, id) =>
      keepIfEqual(state.data[vehicleId]?.[id], message),
    ),
  },
})

/** The service already counts the messages that the user looks at as viewed. For him they are still new, also
 * those that come into the list from further down. */
function adopt(state: AlertsState, vehicle: OfVehicle, messages: Messages): AlertsState {
  const known = state.data[vehicle.vehicleId] ?? {}
  const lookedAt = Object.values(messages).filter(isBeforeUser(state, vehicle))
  const seenNew = lookedAt.filter(({_id}) => known[_id]?.viewed === false)
  const further = findNewFurtherDown(state, vehicle, lookedAt)
  const stillNew = new Set([...seenNew, ...further])
  const next = store(
    state,
    vehicle,
    mapValues(messages, message => (stillNew.has(message) ? {...message, viewed: false} : message)),
  )
  return further.length > 0 ? withNewFurtherDown(next, count => count - further.length) : next
}

/** Which of these were new when the user came, below the part of the list that was loaded. The service no longer
 * tells: they are the newest there, as he has seen all before. */
function findNewFurtherDown(
  state: AlertsState,
  {vehicleId}: OfVehicle,
  messages: readonly AlertMessage[],
) {
  const count = state.lookedAt?.newFurtherDown ?? 0
  if (count === 0) return []
  const known = state.data[vehicleId] ?? {}
  const listed = Object.values(known).filter(isBeforeUser(state, {vehicleId}))
  const times = listed.filter(({isMoved}) => !isMoved).map(({created_at}) => created_at)
  const below = messages.filter(
    ({_id, created_at}) => !known[_id] && times.every(time => created_at <= time),
  )
  return orderBy(below, ['viewed', 'created_at'], ['asc', 'desc']).slice(0, count)
}

const withNewFurtherDown = (state: AlertsState, change: (count: number) => number): AlertsState =>
  state.lookedAt
    ? {
        ...state,
        lookedAt: {...state.lookedAt, newFurtherDown: change(state.lookedAt.newFurtherDown)},
      }
    : state

const add = (state: AlertsState, vehicle: OfVehicle, messages: Messages) =>
  adopt(state, vehicle, {...state.data[vehicle.vehicleId], ...messages})

/** Whether the newest messages connect to the known ones. If a full page is new, there may be others in
 * between. */
const isJoined = (known: Messages = {}, page: readonly AlertMessage[]) =>
  page.length < PAGE_LENGTH ||
  isEmptyObject(known) ||
  page.some(({_id}) => known[_id] && !known[_id].isMoved)

/** Stores the newest messages of each tab, and keeps older ones that the user has scrolled to. If there may be
 * others in between, the list starts again with the newest page. */
function renewNewest(
  state: AlertsState,
  vehicle: OfVehicle,
  pages: readonly (readonly AlertMessage[])[],
) {
  const known = state.data[vehicle.vehicleId] ?? {}
  const isFurtherDown = (message: AlertMessage) =>
    PAGES.some(({sources, archived}, index) => {
      const page = pages[index] ?? []
      return (
        message.archived === archived &&
        sources.some(source => source === message.source) &&
        page.length === PAGE_LENGTH &&
        isJoined(known, page) &&
        message.created_at < page.at(-1)!.created_at
      )
    })
  const older = Object.values(known).filter(isFurtherDown)
  // If a message is in both, the first page's record wins.
  return adopt(state, vehicle, byId([...older, ...pages.flat().reverse()]))
}

const isBeforeUser =
  ({lookedAt}: Pick<AlertsState, 'lookedAt'>, {vehicleId}: OfVehicle): IsMeant =>
  ({archived, source}) =>
    lookedAt?.vehicleId === vehicleId && !archived && lookedAt.sources.includes(source)

function beginToLook(state: AlertsState, {count, ...tab}: LookedAt & {count: number}): AlertsState {
  const known = state.lookedAt?.newFurtherDown ?? 0
  const lookedAt = {...tab, newFurtherDown: known}
  const isLookedAt = isBeforeUser({lookedAt}, tab)
  const listed = Object.values(state.data[tab.vehicleId] ?? {}).filter(
    message => !message.viewed && isLookedAt(message),
  )
  const newFurtherDown = known + Math.max(0, count - listed.length)
  return {...state, lookedAt: {...lookedAt, newFurtherDown}}
}

type IsMeant = (message: AlertMessage) => boolean

function change(
  state: AlertsState,
  vehicle: OfVehicle,
  isMeant: IsMeant,
  changes: Partial<AlertMessage>,
) {
  const messages = state.data[vehicle.vehicleId]
  if (!messages) return state
  return store(
    state,
    vehicle,
    mapValues(messages, message => (isMeant(message) ? {...message, ...changes} : message)),
  )
}

function dropMeant(state: AlertsState, changed: ChangedAlerts) {
  const messages = state.data[changed.vehicleId]
  if (!messages) return state
  const isMeant = isMeantBy(changed)
  const next = store(
    state,
    changed,
    byId(Object.values(messages).filter(message => !isMeant(message))),
  )
  const isWholeTab = changed.rest && changed.rest.sources === state.lookedAt?.sources
  return isWholeTab ? withNewFurtherDown(next, () => 0) : next
}

function changeMeant(changes: Partial<AlertMessage>) {
  return (state: AlertsState, changed: ChangedAlerts) =>
    change(state, changed, isMeantBy(changed), changes)
}

const isMeantBy =
  ({messageIds, rest}: ChangedAlerts): IsMeant =>
  ({_id, source, archived, created_at}) =>
    messageIds.includes(_id) ||
    (rest !== undefined &&
      created_at < rest.before &&
      archived === rest.archived &&
      rest.sources.includes(source))
