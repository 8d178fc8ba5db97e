import {keyBy, mapValues} from 'es-toolkit'

import {LOGGED_OUT} from '../authentication/actions'
import {
  type Action,
  type BatchResponseItem,
  type ResponsePayload,
  type StatusAction,
  success,
} from '../requests/actions'
import {createSlice, noRequests, type RequestLists} from '../requests/createSlice'
import {
  ARCHIVE_ALERTS,
  BULK_FETCH_ALERTS_FOR_ALERTS_SCREEN,
  DELETE_ALERT,
  DELETE_ALERTS,
  DELETE_ALL_ALERTS,
  FETCH_ALERTS,
  MARK_ALL_VIEWED,
  MARK_VIEWED,
  SET_ALERTS,
  SET_ALL_VIEWED,
  SET_VIEWED,
  UNARCHIVE_ALERT,
  UNARCHIVE_ALERTS,
} from './actions'
import type {AlertMessage} from './alertMessage'

type Messages = Readonly<Record<string, AlertMessage>>

export interface AlertsState extends RequestLists {
  /** By vehicle, then by id. */
  data: Readonly<Record<string, Messages>>
}

interface OfVehicle {
  vehicleId: string
}
interface Listed {
  messageIds: readonly string[]
}
interface OfSources {
  sources: readonly string[]
}

export const alertsReducer = createSlice<AlertsState>({
  initialState: {data: {}, ...noRequests},
  requests: [
    FETCH_ALERTS,
    BULK_FETCH_ALERTS_FOR_ALERTS_SCREEN,
    ARCHIVE_ALERTS,
    UNARCHIVE_ALERT,
    UNARCHIVE_ALERTS,
    DELETE_ALERT,
    DELETE_ALERTS,
    DELETE_ALL_ALERTS,
    MARK_ALL_VIEWED,
    MARK_VIEWED,
  ],
  cases: {
    [success(FETCH_ALERTS)]: (
      state,
      {data}: ResponsePayload<AlertMessage[]>,
      {meta}: StatusAction<unknown, OfVehicle>,
    ) => add(state, meta!, byId(data)),
    [success(BULK_FETCH_ALERTS_FOR_ALERTS_SCREEN)]: (
      state,
      {data}: ResponsePayload<BatchResponseItem<AlertMessage[]>[]>,
      {meta}: StatusAction<unknown, OfVehicle>,
    ) =>
      // Of a message that is told twice, the first item's record stays.
      store(state, meta!, byId(data.flatMap(item => item.data).reverse())),
    [SET_ALERTS]: (state, alerts: Messages, {meta}: Action<unknown, OfVehicle>) =>
      add(state, meta!, alerts),

    // The lists show these at once. What a refusal takes back is put in with the messages as they were.
    [ARCHIVE_ALERTS]: changeListed({archived: true}),
    [UNARCHIVE_ALERT]: changeListed({archived: false}),
    [UNARCHIVE_ALERTS]: changeListed({archived: false}),
    [DELETE_ALERT]: dropListed,
    [DELETE_ALERTS]: dropListed,
    [DELETE_ALL_ALERTS]: (
      state,
      _,
      {meta}: Action<unknown, OfVehicle & OfSources & {archived: boolean}>,
    ) =>
      drop(
        state,
        meta!,
        ({source, archived}) => meta!.sources.includes(source) && archived === meta!.archived,
      ),

    [SET_VIEWED]: (
      state,
      {viewed = true, messageIds, vehicleId}: OfVehicle & Listed & {viewed?: boolean},
    ) => change(state, {vehicleId}, ({_id}) => messageIds.includes(_id), {viewed}),
    [SET_ALL_VIEWED]: (state, {sources, vehicleId}: OfVehicle & OfSources) =>
      change(state, {vehicleId}, ({source}) => sources.includes(source), {viewed: true}),
  },
  resetOn: LOGGED_OUT,
})

const byId = (messages: readonly AlertMessage[]): Messages => keyBy(messages, ({_id}) => _id)

const store = (state: AlertsState, {vehicleId}: OfVehicle, messages: Messages): AlertsState => ({
  ...state,
  data: {...state.data, [vehicleId]: messages},
})

const add = (state: AlertsState, vehicle: OfVehicle, messages: Messages) =>
  store(state, vehicle, {...state.data[vehicle.vehicleId], ...messages})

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

function drop(state: AlertsState, vehicle: OfVehicle, isMeant: IsMeant) {
  const messages = state.data[vehicle.vehicleId]
  if (!messages) return state
  return store(state, vehicle, byId(Object.values(messages).filter(message => !isMeant(message))))
}

type AboutListed = Action<unknown, OfVehicle & Listed>

function changeListed(changes: Partial<AlertMessage>) {
  return (state: AlertsState, _: unknown, {meta}: AboutListed) =>
    change(state, meta!, ({_id}) => meta!.messageIds.includes(_id), changes)
}

function dropListed(state: AlertsState, _: unknown, {meta}: AboutListed) {
  return drop(state, meta!, ({_id}) => meta!.messageIds.includes(_id))
}
