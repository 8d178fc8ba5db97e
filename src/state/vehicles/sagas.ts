import {union} from 'es-toolkit'
import {all, call, put, select, takeEvery} from 'redux-saga/effects'

import {
  archiveAlerts,
  deleteAlert,
  deleteAlerts,
  deleteAllAlerts,
  markViewed,
} from '../alerts/actions'
import {setRemovedVehicleDisplayName} from '../authorization/actions'
import {type ActionOf, clearSuccess, error, success} from '../requests/actions'
import {readStatuses} from '../requests/errorPayload'
import {confirmedSlice} from '../requests/pendingChanges'
import type {RootState} from '../rootReducer'
import {selectRememberedVehicleId} from '../selectedVehicleId/selectors'
import {fetchAccount} from '../user/actions'
import {selectIsAccountBeingDeleted} from '../user/selectors'
import type {VehicleRoles} from '../vehicleRoles/reducer'
import {
  APPLY_REALTIME_CHANGES,
  type applyRealtimeChanges,
  BULK_FETCH_VEHICLES,
  bulkFetchVehicles,
  FETCH_VEHICLE,
  fetchUnviewedMessagesCount,
  fetchVehicle,
  isRefusedToUser,
  REQUEST_REMOVE_VEHICLES,
  removeVehicles,
  type requestRemoveVehicles,
  setSortedVehicleIds,
  UPDATE_VEHICLE_FROM_REALTIME_PATCH,
  type updateVehicleFromRealtimePatch,
} from './actions'
import {getSortedVehicleIdsList, getVehicleByVehicleId} from './selectors'
import type {Vehicle} from './vehicle'
import {findVehicle, type VehicleTable} from './vehicleTable'

/** Changes after which the service counts the unread notifications anew. */
const CHANGES_OF_COUNT = [
  success(deleteAlert),
  success(deleteAlerts),
  success(deleteAllAlerts),
  success(archiveAlerts),
  success(markViewed),
]

/** Answers that may hold the refusal of a vehicle. */
const REFUSALS = [error(fetchVehicle), success(bulkFetchVehicles), error(bulkFetchVehicles)]

export function* vehiclesSagas() {
  yield all([
    takeEvery(
      CHANGES_OF_COUNT.map(({is}) => is),
      fetchUnviewedCount,
    ),
    takeEvery(
      REFUSALS.map(({is}) => is),
      checkRefusedVehicles,
    ),
    takeEvery(REQUEST_REMOVE_VEHICLES, checkIsSelectedVehicleBeingRemoved),
    takeEvery([FETCH_VEHICLE, BULK_FETCH_VEHICLES].map(clearSuccess), checkSortedVehicleIds),
    takeEvery(UPDATE_VEHICLE_FROM_REALTIME_PATCH, fetchUpdatedVehicle),
    takeEvery(APPLY_REALTIME_CHANGES, fetchUpdatedVehicles),
  ])
}

/** An opened message may lack its vehicle, which is the selected one by now. */
function* fetchUnviewedCount({meta}: ActionOf<(typeof CHANGES_OF_COUNT)[number]>) {
  const selectedId: string | null = yield select(selectRememberedVehicleId)
  const vehicleId = meta.changed[0]?.vehicleId ?? selectedId
  if (vehicleId) yield put(fetchUnviewedMessagesCount({vehicleId}))
}

/** A refusal may be a temporary error, so the account decides whether the vehicle still belongs to the user. */
function* checkRefusedVehicles({payload, meta}: ActionOf<(typeof REFUSALS)[number]>) {
  const statuses = readStatuses(payload)
  const vehicles: VehicleTable | null = yield select((state: RootState) => state.vehicles.data)
  const isAnyRefused = meta.vehicleIds.some(
    (vehicleId, index) => isRefusedToUser(statuses[index]) && findVehicle(vehicles, vehicleId),
  )
  if (isAnyRefused) yield put(fetchAccount())
}

/** Reports that the selected vehicle was removed, unless it was the last one or the whole account was deleted:
 * then there is no other vehicle to show. */
function* checkIsSelectedVehicleBeingRemoved({payload}: ReturnType<typeof requestRemoveVehicles>) {
  const {vehicleIds} = payload!
  const selectedId: string | null = yield select(selectRememberedVehicleId)
  const sortedIds: readonly string[] = yield select(getSortedVehicleIdsList)
  const isAccountBeingDeleted: boolean = yield select(selectIsAccountBeingDeleted)
  if (
    !isAccountBeingDeleted &&
    selectedId &&
    vehicleIds.includes(selectedId) &&
    sortedIds.some(id => !vehicleIds.includes(id))
  ) {
    const selected: Vehicle | undefined = yield select(getVehicleByVehicleId, {
      vehicleId: selectedId,
    })
    yield put(setRemovedVehicleDisplayName(selected?.displayName ?? ''))
  }
  yield put(removeVehicles({vehicleIds}))
}

/** Sorts the vehicles in the order of the roles, which is that of the account. The roles may be older than the
 * list of vehicles: new vehicles stay at the end, and none is added. */
export function* checkSortedVehicleIds() {
  const roles: VehicleRoles | null = yield select(
    ({vehicleRoles}: RootState) => confirmedSlice(vehicleRoles).data,
  )
  if (roles) yield call(removeReturned, roles)
  const listed: readonly string[] = yield select(getSortedVehicleIdsList)
  const vehicles: VehicleTable | null = yield select((state: RootState) => state.vehicles.data)
  const vehicleIds = union(Object.keys(roles ?? {}), listed).filter(id => findVehicle(vehicles, id))
  if (roles && vehicleIds.length > 0) yield put(setSortedVehicleIds(vehicleIds))
}

/** Removes vehicles again that have left the account, and came back with an answer that was already on its way. */
function* removeReturned(roles: VehicleRoles) {
  const vehicles: VehicleTable | null = yield select((state: RootState) => state.vehicles.data)
  const sortedIds: readonly string[] = yield select(getSortedVehicleIdsList)
  const listed = new Set([...Object.keys(roles), ...sortedIds])
  const vehicleIds = (vehicles?.vehicles ?? []).map(({id}) => id).filter(id => !listed.has(id))
  if (vehicleIds.length > 0) yield put(removeVehicles({vehicleIds}))
}

/** The patch only holds until the whole vehicle has been fetched. */
function* fetchUpdatedVehicle({meta}: ReturnType<typeof updateVehicleFromRealtimePatch>) {
  yield put(fetchVehicle({vehicleId: meta.vehicleId}))
}

/** Live messages are delayed a little: the vehicle may have been removed, or the user signed out. */
function* fetchUpdatedVehicles({payload}: ReturnType<typeof applyRealtimeChanges>) {
  const vehicles: VehicleTable | null = yield select((state: RootState) => state.vehicles.data)
  const patches = payload!.filter(change => Array.isArray(change.payload))
  const vehicleIds = new Set(patches.map(({meta}) => meta.vehicleId))
  for (const vehicleId of vehicleIds)
    if (findVehicle(vehicles, vehicleId)) yield put(fetchVehicle({vehicleId}))
}
