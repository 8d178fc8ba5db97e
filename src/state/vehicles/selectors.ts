import {sumBy} from 'es-toolkit'
import {createSelector} from 'reselect'

import {ALERTS_SCREEN_TAB_SOURCES} from '../alerts/sources'
import type {RootState} from '../rootReducer'
import type {Vehicle} from './vehicle'
import {findVehicle} from './vehicleTable'

interface OfVehicle {
  vehicleId: string | null | undefined
}

/** The strip shows a card for every vehicle. */
const MAX_VEHICLE_SWITCHER_VEHICLES_COUNT = Infinity

const noIds: readonly string[] = []

const selectTable = (state: RootState) => state.vehicles.data

/** For components that show one vehicle: they do not render for reports of others. */
export const getVehicleByVehicleId = (state: RootState, {vehicleId}: OfVehicle) =>
  vehicleId ? findVehicle(selectTable(state), vehicleId) : undefined

/** All vehicles by id; null while they are unknown. Every live report creates a new record, so use it in tasks
 * and not in components. */
export const selectVehicles = createSelector(
  [selectTable],
  (table): Readonly<Record<string, Vehicle>> | null =>
    table && Object.fromEntries(table.vehicles.map(vehicle => [vehicle.id, vehicle])),
)

/** The ids of the vehicles in their order. The list only changes when a vehicle is added, removed or moved. */
export const getSortedVehicleIdsList = (state: RootState) =>
  state.vehicles.sortedVehicleIds ?? noIds

/** All vehicles in their order. Every live report creates a new list. */
export const getSortedVehiclesList = createSelector(
  [selectTable, getSortedVehicleIdsList],
  (table, vehicleIds) => vehicleIds.flatMap(vehicleId => findVehicle(table, vehicleId) ?? []),
)

/** Whether the strip has no card for the vehicle, which is then shown in a sheet of its own. */
export const getIsNonVehicleSwitcherMode = (state: RootState, {vehicleId}: OfVehicle) =>
  Boolean(vehicleId) &&
  getSortedVehicleIdsList(state).indexOf(vehicleId!) >= MAX_VEHICLE_SWITCHER_VEHICLES_COUNT

const countUnviewed = ({unviewedAlertsCountByType: counts = {}}: Vehicle) =>
  sumBy(ALERTS_SCREEN_TAB_SOURCES.all, source => counts[source] ?? 0)

export const getUnviewedCountForAlertsScreen = (state: RootState, ofVehicle: OfVehicle) => {
  const vehicle = getVehicleByVehicleId(state, ofVehicle)
  return vehicle ? countUnviewed(vehicle) : 0
}

/** Goes through all vehicles: do not call it for every live message. */
export const countAllUnviewed = (state: RootState) =>
  sumBy(selectTable(state)?.vehicles ?? [], countUnviewed)

/** The owner of the vehicle, who alone may delete and share it. */
export const getVehiclePrimaryUserId = (state: RootState, vehicle: OfVehicle) =>
  getVehicleByVehicleId(state, vehicle)?.primaryUserId

export const getIsAnyVehicleRunning = createSelector(
  [selectTable, getSortedVehicleIdsList],
  (table, vehicleIds) => vehicleIds.some(vehicleId => findVehicle(table, vehicleId)?.isRunning),
)
