/*
 * Keeps the account's vehicles, and separately the order in which they are shown, by turning
 * actions into next states. Documents from answers go through store, updateAll or the sign-in
 * case, which differ in what happens to vehicles that the answer lacks: store leaves them, while
 * the other two remove them, with an exception in updateAll. Live changes go through applyChanges,
 * and edits of single vehicles through the functions of changeVehicle. The helpers for order, live
 * changes and statuses return the state itself where nothing has changed, so its identity tells
 * whether there is something new.
 */
import {compact, isEqual, omit, union, unionBy} from 'es-toolkit'

import {now} from '@/platform/clock/clock'

import {archiveAlerts, markAllViewed, markViewed} from '../alerts/actions'
import {
  authenticateViaLocalUserLogin,
  LOGGED_OUT,
  type SignInAnswer,
} from '../authentication/actions'
import {userAuthorization} from '../authorization/actions'
import {putDoneStep, putHelpStep, putStep} from '../deviceProvisioning/actions'
import {deleteInsurance, upsertInsurance} from '../insurance/actions'
import {type BatchAnswer, error, success} from '../requests/actions'
import {on, onEach} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestLists,
  type SliceReducer,
} from '../requests/createSlice'
import {createAccount, createAccountViaOAuth} from '../user/actions'
import {unlinkVehicle} from '../vehicleSharing/actions'
import {
  additivelyUpdateVehicleStatsFromRealtimeUpdate,
  addVehicle,
  applyRealtimeChanges,
  associateImei,
  bulkFetchVehicles,
  clearVehiclesErrors,
  computeVehicleCommunicationStatuses,
  createVehicle,
  deleteRenewal,
  deleteVehicle,
  fetchUnviewedMessagesCount,
  fetchVehicle,
  fetchVehicleAddress,
  patchVehicle,
  putVehicleOdometer,
  type RealtimeChange,
  setSelectedVehicleLocationUpdateLoading,
  setSortedVehicleIds,
  setUnviewedAlertsCount,
  updateVehicleAvatar,
  updateVehicleFromRealtimePatch,
  updateVehicleImage,
  updateVehiclesOrder,
  upsertRenewal,
} from './actions'
import {
  changeAlertCounts,
  changeDocument,
  editVehicle,
  markImpactsViewed,
  setInsurance,
  setOdometer,
  setRenewal,
  showPicture,
} from './changeVehicle'
import {getCommunicationStatus} from './communicationStatus'
import {mergeDocuments} from './mergeDocuments'
import {sortVehicleIds} from './order'
import {whenVehiclesLeave} from './removal'
import {mergeRealtimeChanges, mergeVehicles, replaceVehicles, storeDocuments} from './storeVehicles'
import type {VehicleDocument} from './vehicleDocument'
import {findVehicle, putVehicles, type VehicleTable, withoutVehicles} from './vehicleTable'

/**
 * The table and the order are filled independently: a bulk fetch stores vehicles while the order
 * can still be null, so neither member proves that the other is loaded.
 */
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

/**
 * Cases for a request itself take effect before its answer, such as those for the order, the
 * avatar, an edit and the odometer, while those wrapped in success wait for it. An avatar has
 * both: the request stores the template and colours, and the answer brings the url of the picture.
 * Where the answer does not name its vehicle, as with associateImei or an address, the case finds
 * the id in the action's meta.
 */
export const vehiclesReducer: SliceReducer<VehiclesState> = createSlice({
  initialState: {
    data: null,
    sortedVehicleIds: null,
    selectedVehicleLocationUpdateLoading: false,
    ...noRequests,
  },
  requests: [
    fetchVehicle,
    bulkFetchVehicles,
    createVehicle,
    patchVehicle,
    deleteVehicle,
    updateVehiclesOrder,
    unlinkVehicle,
    updateVehicleImage,
    associateImei,
    upsertRenewal,
    deleteRenewal,
    fetchUnviewedMessagesCount,
    fetchVehicleAddress,
    updateVehicleAvatar,
    putVehicleOdometer,
  ],
  cases: [
    on(
      [
        success(authenticateViaLocalUserLogin),
        success(createAccount),
        success(createAccountViaOAuth),
      ],
      (state, {data: {vehicles}}) => {
        // Empty entries are dropped, and a missing list counts as an empty one, unlike in
        // updateAll, which then leaves the state alone.
        const listed = compact(vehicles ?? [])
        return {...sort(state, idsOf(listed)), data: replaceVehicles(state.data, listed)}
      },
    ),
    on(success(userAuthorization), (state, {data}) => updateAll(state, data)),

    on(success(fetchVehicle), (state, {data}) => store(state, [data])),
    on(success(bulkFetchVehicles), (state, {data}) => ({
      ...storeFound(state, data),
      lastBulkFetch: now(),
    })),
    // Stores the vehicles whose requests were successful.
    on(error(bulkFetchVehicles), (state, {data = []}) => storeFound(state, data)),
    on(success(createVehicle), (state, {data}) => store(append(state, data._id), [data])),
    on(addVehicle, (state, {vehicle}) =>
      state.sortedVehicleIds?.includes(vehicle._id) || findVehicle(state.data, vehicle._id)
        ? state
        : store(append(state, vehicle._id), [vehicle]),
    ),
    on(setSortedVehicleIds, sort),
    onEach(updateVehiclesOrder, (state, vehicleIds) =>
      state.sortedVehicleIds
        ? sort(state, sortVehicleIds(state.sortedVehicleIds, vehicleIds))
        : state,
    ),
    whenVehiclesLeave<VehiclesState>((state, vehicleIds) => ({
      ...state,
      data: state.data && withoutVehicles(state.data, vehicleIds),
      sortedVehicleIds:
        state.sortedVehicleIds && state.sortedVehicleIds.filter(id => !vehicleIds.includes(id)),
    })),

    on(additivelyUpdateVehicleStatsFromRealtimeUpdate, (state, _, change) =>
      applyChanges(state, [change]),
    ),
    on(updateVehicleFromRealtimePatch, (state, _, change) => applyChanges(state, [change])),
    on(applyRealtimeChanges, applyChanges),
    on(computeVehicleCommunicationStatuses, computeCommunicationStatuses),
    on(setSelectedVehicleLocationUpdateLoading, (state, isLoading) => ({
      ...state,
      selectedVehicleLocationUpdateLoading: isLoading,
    })),

    on(
      [success(updateVehicleImage), success(updateVehicleAvatar)],
      (state, {data: {url}}, {meta: {changed}}) => showPicture(state, changed[0]!, url),
    ),
    onEach(updateVehicleAvatar, (state, {vehicleId, ...avatar}) =>
      changeDocument(state, vehicleId, () => ({avatar})),
    ),
    onEach(patchVehicle, editVehicle),
    onEach(putVehicleOdometer, (state, {vehicleId, value}) => setOdometer(state, vehicleId, value)),
    on(success(associateImei), (state, {data: {imei}}, {meta: {changed}}) =>
      changeDocument(state, changed[0]!.vehicleId, () => ({imei})),
    ),
    onEach([success(upsertInsurance), success(deleteInsurance)], setInsurance),
    onEach(success(upsertRenewal), setRenewal),
    onEach(success(deleteRenewal), (state, {vehicleId, renewalId}) =>
      changeDocument(state, vehicleId, ({reminders = {}}) => ({
        reminders: omit(reminders, [renewalId]),
      })),
    ),
    on(success(fetchVehicleAddress), (state, {data}, {meta: {vehicleId}}) =>
      changeDocument(state, vehicleId, ({stats}) => ({
        stats: mergeDocuments(stats ?? {}, {location: {value: {address: data?.address ?? ''}}}),
      })),
    ),

    on(
      [success(putStep), success(putHelpStep), success(putDoneStep)],
      (state, {data: deviceProvisioning}, {meta: {changed}}) =>
        changeDocument(state, changed[0]!.vehicleId, () => ({deviceProvisioning})),
    ),

    on(success(fetchUnviewedMessagesCount), (state, {data}, {meta: {vehicleId}}) =>
      changeAlertCounts(state, vehicleId, () => data),
    ),
    on(setUnviewedAlertsCount, (state, {vehicleId, source, count}) =>
      changeAlertCounts(state, vehicleId, counts => ({...counts, [source]: count})),
    ),
    onEach(markAllViewed, (state, {vehicleId, sources}) =>
      changeAlertCounts(state, vehicleId, counts => ({
        ...counts,
        ...Object.fromEntries(sources.map(source => [source, 0])),
      })),
    ),
    onEach([archiveAlerts, markViewed], markImpactsViewed),

    on(clearVehiclesErrors, state => ({...state, errors: []})),
  ],
  resetOn: LOGGED_OUT,
})

const idsOf = (vehicles: readonly VehicleDocument[]) => vehicles.map(({_id}) => _id)

/** Keeps the list if nothing has changed, because everything derived from it would be calculated again. */
function sort(state: VehiclesState, sortedVehicleIds: readonly string[]): VehiclesState {
  // The comparison is by value, so a new list with the same ids in the same order does not replace
  // the old one.
  return isEqual(state.sortedVehicleIds, sortedVehicleIds) ? state : {...state, sortedVehicleIds}
}

/**
 * Null counts as an empty set, so the first id gives a list of one. An id that is already there
 * keeps its place: b added to a, b gives a, b, and sort then returns the same state.
 */
const append = (state: VehiclesState, vehicleId: string) =>
  sort(state, [...new Set(state.sortedVehicleIds).add(vehicleId)])

/**
 * Leaves the order alone, so the cases that add a vehicle pass the state through append first.
 */
const store = (state: VehiclesState, documents: readonly VehicleDocument[]): VehiclesState => ({
  ...state,
  data: storeDocuments(state.data, documents),
})

/**
 * An item without data becomes an empty list, which flatMap drops, so only the documents that were
 * found are stored.
 */
const storeFound = (state: VehiclesState, items: readonly BatchAnswer<VehicleDocument>[]) =>
  store(
    state,
    items.flatMap(({data}) => data ?? []),
  )

/** Vehicles that are not listed are removed, unless an entry cannot be read. */
function updateAll(state: VehiclesState, {vehicles}: SignInAnswer): VehiclesState {
  // Without a list in the answer nothing is known about the vehicles, and treating that as an
  // empty list would remove them all.
  if (!vehicles) return state
  const listed = compact(vehicles)
  // Equal lengths mean that compact dropped nothing, so the list is complete and a vehicle missing
  // from it can be removed.
  if (listed.length === vehicles.length) {
    return {...sort(state, idsOf(listed)), data: mergeVehicles(state.data, listed)}
  }
  // Some entry was empty, and a stored vehicle that is not listed may be the one behind it. The
  // stored documents are therefore added to the list, which keeps mergeVehicles from removing
  // them. unionBy keeps the first document of each id, so the listed ones must come first to win.
  const stored = (state.data?.vehicles ?? []).map(({_document}) => _document)
  // With a and b stored and an answer of c, a and null, the order becomes a, b, c: known ids keep
  // their places and new ones follow.
  return {
    ...sort(state, union(state.sortedVehicleIds ?? [], idsOf(listed))),
    data: mergeVehicles(
      state.data,
      unionBy(listed, stored, ({_id}) => _id),
    ),
  }
}

function applyChanges(state: VehiclesState, changes: readonly RealtimeChange[]) {
  const data = mergeRealtimeChanges(state.data, changes)
  // Comparing by identity relies on mergeRealtimeChanges handing back the same table when no
  // change had an effect.
  return data === state.data ? state : {...state, data}
}

function computeCommunicationStatuses(state: VehiclesState): VehiclesState {
  // A status can change by the passing of time alone, without a message, so each is calculated
  // again and compared with the stored one. Only vehicles that differ are copied; the empty list
  // drops the others, whose objects stay in the table.
  const changed = (state.data?.vehicles ?? []).flatMap(vehicle => {
    const communicationStatus = getCommunicationStatus(vehicle)
    return communicationStatus === vehicle.communicationStatus
      ? []
      : [{...vehicle, communicationStatus}]
  })
  return changed.length === 0 ? state : {...state, data: putVehicles(state.data, changed)}
}
