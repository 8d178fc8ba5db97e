import {isEqual, omit, union, unionBy} from 'es-toolkit'

import {now} from '@/platform/clock/clock'

import {ARCHIVE_ALERTS, MARK_ALL_VIEWED, MARK_VIEWED} from '../alerts/actions'
import {AUTHENTICATE, LOGGED_OUT, type SignInAnswer} from '../authentication/actions'
import {USER_AUTHORIZATION} from '../authorization/actions'
import {PUT_DONE_STEP, PUT_HELP_STEP, PUT_STEP} from '../deviceProvisioning/actions'
import {DELETE_INSURANCE, UPSERT_INSURANCE} from '../insurance/actions'
import {
  type BatchResponseItem,
  error,
  type RequestErrorPayload,
  type ResponsePayload,
  success,
} from '../requests/actions'
import {defaultValidateStatus} from '../requests/batch'
import {changeEach} from '../requests/change'
import {
  createSlice,
  noRequests,
  type RequestLists,
  type SliceReducer,
} from '../requests/createSlice'
import {CREATE_ACCOUNT, CREATE_ACCOUNT_VIA_OAUTH} from '../user/actions'
import {UNLINK_VEHICLE} from '../vehicleSharing/actions'
import {
  ADD_VEHICLE,
  ADDITIVELY_UPDATE_VEHICLE_STATS_FROM_REALTIME_UPDATE,
  APPLY_REALTIME_CHANGES,
  ASSOCIATE_IMEI,
  type addVehicle,
  BULK_FETCH_VEHICLES,
  CLEAR_VEHICLES_ERRORS,
  COMPUTE_VEHICLE_COMMUNICATION_STATUSES,
  CREATE_VEHICLE,
  DELETE_RENEWAL,
  DELETE_VEHICLE,
  FETCH_UNVIEWED_MESSAGES_COUNT,
  FETCH_VEHICLE,
  FETCH_VEHICLE_ADDRESS,
  PATCH_VEHICLE,
  PUT_VEHICLE_ODOMETER,
  type RealtimeChange,
  SET_SELECTED_VEHICLE_LOCATION_UPDATE_LOADING,
  SET_SORTED_VEHICLE_IDS,
  SET_UNVIEWED_ALERTS_COUNT,
  type setUnviewedAlertsCount,
  UPDATE_VEHICLE_AVATAR,
  UPDATE_VEHICLE_FROM_REALTIME_PATCH,
  UPDATE_VEHICLE_IMAGE,
  UPDATE_VEHICLES_ORDER,
  UPSERT_RENEWAL,
} from './actions'
import {
  changeAlertCounts,
  changeDocument,
  editVehicle,
  markImpactsViewed,
  type OfVehicle,
  setAnsweredStep,
  setInsurance,
  setOdometer,
  setRenewal,
  showPicture,
  type VehicleChangeStatusAction,
  type VehicleStatusAction,
} from './changeVehicle'
import {getCommunicationStatus} from './communicationStatus'
import {mergeDocuments} from './mergeDocuments'
import {sortVehicleIds} from './order'
import {whenVehiclesLeave} from './removal'
import {mergeRealtimeChanges, mergeVehicles, replaceVehicles, storeDocuments} from './storeVehicles'
import type {AlertCounts, VehicleAvatar, VehicleDocument} from './vehicleDocument'
import {findVehicle, putVehicles, type VehicleTable, withoutVehicles} from './vehicleTable'

export interface VehiclesState extends RequestLists {
  /** Null until the first answer with the account's vehicles. */
  data: VehicleTable | null
  /** The order in which vehicles are shown. */
  sortedVehicleIds: readonly string[] | null
  /** True while the next position of the selected vehicle is late. */
  selectedVehicleLocationUpdateLoading: boolean
  /** When several vehicles were last fetched together, in milliseconds since 1970. */
  lastBulkFetch?: number
}

export const vehiclesReducer: SliceReducer<VehiclesState> = createSlice({
  initialState: {
    data: null,
    sortedVehicleIds: null,
    selectedVehicleLocationUpdateLoading: false,
    ...noRequests,
  },
  requests: [
    FETCH_VEHICLE,
    BULK_FETCH_VEHICLES,
    CREATE_VEHICLE,
    PATCH_VEHICLE,
    DELETE_VEHICLE,
    UPDATE_VEHICLES_ORDER,
    UNLINK_VEHICLE,
    UPDATE_VEHICLE_IMAGE,
    ASSOCIATE_IMEI,
    UPSERT_RENEWAL,
    DELETE_RENEWAL,
    FETCH_UNVIEWED_MESSAGES_COUNT,
    FETCH_VEHICLE_ADDRESS,
    UPDATE_VEHICLE_AVATAR,
    PUT_VEHICLE_ODOMETER,
  ],
  sets: {
    [SET_SELECTED_VEHICLE_LOCATION_UPDATE_LOADING]: 'selectedVehicleLocationUpdateLoading',
  },
  cases: {
    [success(AUTHENTICATE)]: replaceAll,
    [success(CREATE_ACCOUNT)]: replaceAll,
    [success(CREATE_ACCOUNT_VIA_OAUTH)]: replaceAll,
    [success(USER_AUTHORIZATION)]: updateAll,

    [success(FETCH_VEHICLE)]: (state, {data}: ResponsePayload<VehicleDocument>) =>
      store(state, [data]),
    [success(BULK_FETCH_VEHICLES)]: (state, answer: FetchedVehicles) => ({
      ...storeFound(state, answer),
      lastBulkFetch: now(),
    }),
    // Stores the vehicles whose requests were successful.
    [error(BULK_FETCH_VEHICLES)]: storeFound,
    [success(CREATE_VEHICLE)]: (state, {data}: ResponsePayload<VehicleDocument>) =>
      hasId(data) ? store(append(state, data._id), [data]) : state,
    [ADD_VEHICLE]: (state, {vehicle}: NonNullable<ReturnType<typeof addVehicle>['payload']>) =>
      state.sortedVehicleIds?.includes(vehicle._id) || findVehicle(state.data, vehicle._id)
        ? state
        : store(append(state, vehicle._id), [vehicle]),
    [SET_SORTED_VEHICLE_IDS]: sort,
    [UPDATE_VEHICLES_ORDER]: changeEach((state: VehiclesState, vehicleIds: readonly string[]) =>
      state.sortedVehicleIds
        ? sort(state, sortVehicleIds(state.sortedVehicleIds, vehicleIds))
        : state,
    ),
    ...whenVehiclesLeave<VehiclesState>((state, vehicleIds) => ({
      ...state,
      data: state.data && withoutVehicles(state.data, vehicleIds),
      sortedVehicleIds:
        state.sortedVehicleIds && state.sortedVehicleIds.filter(id => !vehicleIds.includes(id)),
    })),

    [ADDITIVELY_UPDATE_VEHICLE_STATS_FROM_REALTIME_UPDATE]: applyRealtimeChange,
    [UPDATE_VEHICLE_FROM_REALTIME_PATCH]: applyRealtimeChange,
    [APPLY_REALTIME_CHANGES]: applyRealtimeChanges,
    [COMPUTE_VEHICLE_COMMUNICATION_STATUSES]: computeCommunicationStatuses,

    [success(UPDATE_VEHICLE_IMAGE)]: showPicture,
    [success(UPDATE_VEHICLE_AVATAR)]: showPicture,
    [UPDATE_VEHICLE_AVATAR]: changeEach(
      (state: VehiclesState, {vehicleId, ...avatar}: VehicleAvatar & OfVehicle) =>
        changeDocument(state, vehicleId, () => ({avatar})),
    ),
    [PATCH_VEHICLE]: changeEach(editVehicle),
    [PUT_VEHICLE_ODOMETER]: changeEach(
      (state: VehiclesState, {vehicleId, value}: OfVehicle & {value: number}) =>
        setOdometer(state, vehicleId, value),
    ),
    [success(ASSOCIATE_IMEI)]: (
      state,
      {data: {imei}}: ResponsePayload<{imei: string}>,
      {meta}: VehicleChangeStatusAction,
    ) => changeDocument(state, meta!.changed[0]!.vehicleId, () => ({imei})),
    [success(UPSERT_INSURANCE)]: changeEach(setInsurance),
    [success(DELETE_INSURANCE)]: changeEach(setInsurance),
    [success(UPSERT_RENEWAL)]: changeEach(setRenewal),
    [success(DELETE_RENEWAL)]: changeEach(
      (state: VehiclesState, {vehicleId, renewalId}: OfVehicle & {renewalId: string}) =>
        changeDocument(state, vehicleId, ({reminders = {}}) => ({
          reminders: omit(reminders, [renewalId]),
        })),
    ),
    [success(FETCH_VEHICLE_ADDRESS)]: (
      state,
      {status, data}: ResponsePayload<{address?: string}>,
      {meta}: VehicleStatusAction,
    ) =>
      changeDocument(state, meta!.vehicleId, ({stats}) => ({
        stats: mergeDocuments(stats ?? {}, {
          location: {value: {address: status < 400 ? data.address : ''}},
        }),
      })),

    [success(PUT_STEP)]: setAnsweredStep,
    [success(PUT_HELP_STEP)]: setAnsweredStep,
    [success(PUT_DONE_STEP)]: setAnsweredStep,

    [success(FETCH_UNVIEWED_MESSAGES_COUNT)]: (
      state,
      {data}: ResponsePayload<AlertCounts>,
      {meta}: VehicleStatusAction,
    ) => changeAlertCounts(state, meta!.vehicleId, () => data),
    [SET_UNVIEWED_ALERTS_COUNT]: (
      state,
      payload: NonNullable<ReturnType<typeof setUnviewedAlertsCount>['payload']>,
    ) =>
      changeAlertCounts(state, payload.vehicleId, counts => ({
        ...counts,
        [payload.source]: payload.count,
      })),
    [MARK_ALL_VIEWED]: changeEach(
      (state: VehiclesState, {vehicleId, sources}: OfVehicle & {sources: readonly string[]}) =>
        changeAlertCounts(state, vehicleId, counts => ({
          ...counts,
          ...Object.fromEntries(sources.map(source => [source, 0])),
        })),
    ),
    [ARCHIVE_ALERTS]: changeEach(markImpactsViewed),
    [MARK_VIEWED]: changeEach(markImpactsViewed),

    [CLEAR_VEHICLES_ERRORS]: state => ({...state, errors: []}),
  },
  resetOn: LOGGED_OUT,
})

type FetchedVehicles = ResponsePayload<BatchResponseItem<VehicleDocument>[]>

const idsOf = (vehicles: readonly VehicleDocument[]) => vehicles.map(({_id}) => _id)

const hasId = (document: Partial<VehicleDocument> | null) => typeof document?._id === 'string'

/** Keeps the list if nothing has changed, because everything derived from it would be calculated again. */
function sort(state: VehiclesState, sortedVehicleIds: readonly string[]): VehiclesState {
  return isEqual(state.sortedVehicleIds, sortedVehicleIds) ? state : {...state, sortedVehicleIds}
}

const append = (state: VehiclesState, vehicleId: string) =>
  sort(state, [...new Set(state.sortedVehicleIds).add(vehicleId)])

const store = (state: VehiclesState, documents: readonly VehicleDocument[]): VehiclesState => ({
  ...state,
  data: storeDocuments(state.data, documents.filter(hasId)),
})

function storeFound(state: VehiclesState, {data}: FetchedVehicles | RequestErrorPayload) {
  if (!Array.isArray(data)) return state
  const items: FetchedVehicles['data'] = data
  const found = items.filter(({statusCode}) => defaultValidateStatus(statusCode))
  return store(
    state,
    found.map(item => item.data),
  )
}

function replaceAll(
  state: VehiclesState,
  {data: {vehicles = []}}: ResponsePayload<SignInAnswer>,
): VehiclesState {
  const listed = vehicles.filter(hasId)
  return {...sort(state, idsOf(listed)), data: replaceVehicles(state.data, listed)}
}

/** Vehicles that are not listed are removed, unless an entry lacks its id. */
function updateAll(
  state: VehiclesState,
  {data: {vehicles}}: ResponsePayload<SignInAnswer>,
): VehiclesState {
  if (!vehicles) return state
  const listed = vehicles.filter(hasId)
  if (listed.length === vehicles.length) {
    return {...sort(state, idsOf(listed)), data: mergeVehicles(state.data, listed)}
  }
  const stored = (state.data?.vehicles ?? []).map(({_document}) => _document)
  return {
    ...sort(state, union(state.sortedVehicleIds ?? [], idsOf(listed))),
    data: mergeVehicles(
      state.data,
      unionBy(listed, stored, ({_id}) => _id),
    ),
  }
}

function applyRealtimeChanges(state: VehiclesState, changes: readonly RealtimeChange[]) {
  const data = mergeRealtimeChanges(state.data, changes)
  return data === state.data ? state : {...state, data}
}

function applyRealtimeChange(state: VehiclesState, _: unknown, change: RealtimeChange) {
  return applyRealtimeChanges(state, [change])
}

function computeCommunicationStatuses(state: VehiclesState): VehiclesState {
  const changed = (state.data?.vehicles ?? []).flatMap(vehicle => {
    const communicationStatus = getCommunicationStatus(vehicle)
    return communicationStatus === vehicle.communicationStatus
      ? []
      : [{...vehicle, communicationStatus}]
  })
  return changed.length === 0 ? state : {...state, data: putVehicles(state.data, changed)}
}
