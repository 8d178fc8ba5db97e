import {isEqual, omit} from 'es-toolkit'

import {now} from '@/platform/clock/clock'

import {MARK_ALL_VIEWED, SET_VIEWED} from '../alerts/actions'
import {AUTHENTICATE, LOGGED_OUT, type SignInAnswer} from '../authentication/actions'
import {USER_AUTHORIZATION} from '../authorization/actions'
import {PUT_HELP_STEP, PUT_STEP, SET_STEP} from '../deviceProvisioning/actions'
import {
  type Action,
  type BatchResponseItem,
  type ResponsePayload,
  type StatusAction,
  success,
} from '../requests/actions'
import {createSlice, noRequests, type RequestLists} from '../requests/createSlice'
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
  SET_VEHICLE_AVATAR,
  type setUnviewedAlertsCount,
  UPDATE_VEHICLE_AVATAR,
  UPDATE_VEHICLE_FROM_REALTIME_PATCH,
  UPDATE_VEHICLE_IMAGE,
  UPSERT_RENEWAL,
} from './actions'
import {getCommunicationStatus} from './communicationStatus'
import {mergeDocuments} from './mergeDocuments'
import {whenVehiclesLeave} from './removal'
import {
  mergeRealtimeChanges,
  mergeVehicles,
  renewVehicle,
  replaceVehicles,
  storeDocuments,
} from './renewVehicles'
import type {Vehicle} from './vehicle'
import type {
  AlertCounts,
  ProvisioningDocument,
  VehicleAvatar,
  VehicleDocument,
} from './vehicleDocument'
import {findVehicle, putVehicles, type VehicleTable, withoutVehicles} from './vehicleTable'

export interface VehiclesState extends RequestLists {
  /** Null until the first answer that tells the account's vehicles. */
  data: VehicleTable | null
  /** The order in which vehicles are shown. */
  sortedVehicleIds: readonly string[] | null
  /** True while the map waits for a late position of the selected vehicle. */
  selectedVehicleLocationUpdateLoading: boolean
  /** When vehicles were last fetched together, in milliseconds since 1970. */
  lastBulkFetch?: number
}

type AboutVehicle<Payload = unknown, More = unknown> = StatusAction<
  Payload,
  {vehicleId: string} & More
>

export const vehiclesReducer = createSlice<VehiclesState>({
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
    [success(USER_AUTHORIZATION)]: (state, {data: {vehicles}}: ResponsePayload<SignInAnswer>) =>
      vehicles
        ? {...sort(state, idsOf(vehicles)), data: mergeVehicles(state.data, vehicles)}
        : state,

    [success(FETCH_VEHICLE)]: (state, {data}: ResponsePayload<VehicleDocument>) =>
      store(state, [data]),
    [success(BULK_FETCH_VEHICLES)]: (
      state,
      {data}: ResponsePayload<BatchResponseItem<VehicleDocument>[]>,
    ) => ({
      ...store(
        state,
        data.map(item => item.data),
      ),
      lastBulkFetch: now(),
    }),
    [success(CREATE_VEHICLE)]: (state, {data}: ResponsePayload<VehicleDocument>) =>
      store(append(state, data._id), [data]),
    [ADD_VEHICLE]: (state, {vehicle}: NonNullable<ReturnType<typeof addVehicle>['payload']>) =>
      state.sortedVehicleIds?.includes(vehicle._id) || findVehicle(state.data, vehicle._id)
        ? state
        : store(append(state, vehicle._id), [vehicle]),
    [SET_SORTED_VEHICLE_IDS]: sort,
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
    [SET_VEHICLE_AVATAR]: (state, {vehicleId, ...avatar}: VehicleAvatar & {vehicleId: string}) =>
      changeDocument(state, vehicleId, () => ({avatar})),
    [success(ASSOCIATE_IMEI)]: (
      state,
      {data: {imei}}: ResponsePayload<{imei: string}>,
      {meta}: AboutVehicle,
    ) => changeDocument(state, meta!.vehicleId, () => ({imei})),
    [success(DELETE_RENEWAL)]: (state, _, {meta}: AboutVehicle<unknown, {renewalId: string}>) =>
      changeDocument(state, meta!.vehicleId, ({reminders = {}}) => ({
        reminders: omit(reminders, [meta!.renewalId]),
      })),
    [success(FETCH_VEHICLE_ADDRESS)]: (
      state,
      {status, data}: ResponsePayload<{address?: string}>,
      {meta}: AboutVehicle,
    ) =>
      changeDocument(state, meta!.vehicleId, ({stats}) => ({
        stats: mergeDocuments(stats ?? {}, {
          location: {value: {address: status < 400 ? data.address : ''}},
        }),
      })),

    [success(PUT_STEP)]: setAnsweredStep,
    [success(PUT_HELP_STEP)]: setAnsweredStep,
    [SET_STEP]: (state, deviceProvisioning: ProvisioningDocument, {meta}: AboutVehicle) =>
      changeDocument(state, meta!.vehicleId, () => ({deviceProvisioning})),

    [success(FETCH_UNVIEWED_MESSAGES_COUNT)]: (
      state,
      {data}: ResponsePayload<AlertCounts>,
      {meta}: AboutVehicle,
    ) => count(state, meta!.vehicleId, () => data),
    [SET_UNVIEWED_ALERTS_COUNT]: (
      state,
      payload: NonNullable<ReturnType<typeof setUnviewedAlertsCount>['payload']>,
    ) => count(state, payload.vehicleId, counts => ({...counts, [payload.source]: payload.count})),
    [MARK_ALL_VIEWED]: (
      state,
      _,
      {meta}: Action<unknown, {vehicleId: string; sources: readonly string[]}>,
    ) =>
      count(state, meta!.vehicleId, counts => ({
        ...counts,
        ...Object.fromEntries(meta!.sources.map(source => [source, 0])),
      })),
    [SET_VIEWED]: (
      state,
      {
        vehicleId,
        messageIds,
        viewed = true,
      }: {vehicleId: string; messageIds: readonly string[]; viewed?: boolean},
    ) =>
      changeDocument(state, vehicleId, ({impactEvents = []}) => ({
        impactEvents: impactEvents.map(event =>
          messageIds.includes(event._id) ? {...event, viewed} : event,
        ),
      })),

    [CLEAR_VEHICLES_ERRORS]: state => ({...state, errors: []}),
  },
  resetOn: LOGGED_OUT,
})

const idsOf = (vehicles: readonly VehicleDocument[]) => vehicles.map(({_id}) => _id)

/** Keeps the list that says the same: everything derived from the order hangs on its identity. */
function sort(state: VehiclesState, sortedVehicleIds: readonly string[]): VehiclesState {
  return isEqual(state.sortedVehicleIds, sortedVehicleIds) ? state : {...state, sortedVehicleIds}
}

const append = (state: VehiclesState, vehicleId: string) =>
  sort(state, [...new Set(state.sortedVehicleIds).add(vehicleId)])

const store = (state: VehiclesState, documents: readonly VehicleDocument[]): VehiclesState => ({
  ...state,
  data: storeDocuments(state.data, documents),
})

function replaceAll(
  state: VehiclesState,
  {data: {vehicles = []}}: ResponsePayload<SignInAnswer>,
): VehiclesState {
  return {...sort(state, idsOf(vehicles)), data: replaceVehicles(state.data, vehicles)}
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

const changeVehicle = (
  state: VehiclesState,
  vehicleId: string,
  change: (vehicle: Vehicle) => Vehicle,
): VehiclesState => {
  const vehicle = findVehicle(state.data, vehicleId)
  return vehicle ? {...state, data: putVehicles(state.data, [change(vehicle)])} : state
}

/** Local changes go through the document too: the next live message shapes the vehicle from it, and would
 * take them back. */
const changeDocument = (
  state: VehiclesState,
  vehicleId: string,
  change: (document: VehicleDocument) => Partial<VehicleDocument>,
) =>
  changeVehicle(state, vehicleId, vehicle =>
    renewVehicle(vehicle, {...vehicle._document, ...change(vehicle._document)}),
  )

function showPicture(
  state: VehiclesState,
  {data: {url}}: ResponsePayload<{url: string}>,
  {meta}: AboutVehicle,
) {
  const [path = ''] = url.split(/[?#]/)
  return changeDocument(state, meta!.vehicleId, ({photos, userPhoto}) => ({
    photos: {...photos, preview: url},
    userPhoto: {...userPhoto, Key: path.split('/').at(-1)},
  }))
}

function setAnsweredStep(
  state: VehiclesState,
  {data}: ResponsePayload<ProvisioningDocument>,
  {meta}: AboutVehicle,
) {
  return changeDocument(state, meta!.vehicleId, () => ({deviceProvisioning: data}))
}

/** The document gets the counts only if it has some: see `unviewedMessageCounts`. */
const count = (
  state: VehiclesState,
  vehicleId: string,
  change: (counts: AlertCounts | undefined) => AlertCounts,
) =>
  changeVehicle(state, vehicleId, vehicle => {
    const {_document: document, unviewedAlertsCountByType} = vehicle
    const counts = change(unviewedAlertsCountByType)
    return {
      ...vehicle,
      unviewedAlertsCountByType: counts,
      _document: document.unviewedMessageCounts
        ? {...document, unviewedMessageCounts: counts}
        : document,
    }
  })
