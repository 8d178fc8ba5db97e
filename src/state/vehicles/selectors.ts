import {sumBy} from 'es-toolkit'
import {createSelector} from 'reselect'

import {ALERTS_SCREEN_TAB_SOURCES} from '../alerts/sources'
import type {RootState} from '../rootReducer'
import type {Vehicle} from './vehicle'
import {findVehicle} from './vehicleTable'

interface OfVehicle {
  vehicleId: string | null | undefined
}

/** The card strip takes all vehicles. */
const MAX_VEHICLE_SWITCHER_VEHICLES_COUNT = Infinity

const noIds: readonly string[] = []

const selectTable = (state: RootState) => state.vehicles.data

/** What shows one vehicle reads it with this: it hears of no other vehicle's reports. */
export const getVehicleByVehicleId = (state: RootState, {vehicleId}: OfVehicle) =>
  vehicleId ? findVehicle(selectTable(state), vehicleId) : undefined

/** All vehicles by id, null while they are not known. Live reports make it anew: good for a task that
 * looks once, dear for a component. */
export const selectVehicles = createSelector(
  [selectTable],
  (table): Readonly<Record<string, Vehicle>> | null =>
    table && Object.fromEntries(table.vehicles.map(vehicle => [vehicle.id, vehicle])),
)

/** The order of vehicles. It is the same list until a vehicle comes, goes or moves. */
export const getSortedVehicleIdsList = (state: RootState) =>
  state.vehicles.sortedVehicleIds ?? noIds

/** All vehicles in their order. Live reports make it anew. */
export const getSortedVehiclesList = createSelector(
  [selectTable, getSortedVehicleIdsList],
  (table, vehicleIds) => vehicleIds.flatMap(vehicleId => findVehicle(table, vehicleId) ?? []),
)

/** Whether the vehicle is one too many for the card strip, and is shown in a sheet of its own. */
export const getIsNonVehicleSwitcherMode = (state: RootState, {vehicleId}: OfVehicle) =>
  Boolean(vehicleId) &&
  getSortedVehicleIdsList(state).indexOf(vehicleId!) >= MAX_VEHICLE_SWITCHER_VEHICLES_COUNT

const countUnviewed = ({unviewedAlertsCountByType: counts = {}}: Vehicle) =>
  sumBy(ALERTS_SCREEN_TAB_SOURCES.all, source => counts[source] ?? 0)

export const getUnviewedCountForAlertsScreen = (state: RootState, ofVehicle: OfVehicle) => {
  const vehicle = getVehicleByVehicleId(state, ofVehicle)
  return vehicle ? countUnviewed(vehicle) : 0
}

/** Looks through all vehicles: not for every live message. */
export const countAllUnviewed = (state: RootState) =>
  sumBy(selectTable(state)?.vehicles ?? [], countUnviewed)

/** The owner of the vehicle, who alone may delete and share it. */
export const getVehiclePrimaryUserId = (state: RootState, vehicle: OfVehicle) =>
  getVehicleByVehicleId(state, vehicle)?.primaryUserId

export const getIsAnyVehicleRunning = createSelector(
  [selectTable, getSortedVehicleIdsList],
  (table, vehicleIds) => vehicleIds.some(vehicleId => findVehicle(table, vehicleId)?.isRunning),
)
