import {LOGGED_OUT} from '../authentication/actions'
import {success} from '../requests/actions'
import {on, onEach} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import type {VehicleRoleEntry} from '../user/account'
import {fetchAccount} from '../user/actions'
import {addVehicle, createVehicle, updateVehiclesOrder} from '../vehicles/actions'
import {sortVehicleIds} from '../vehicles/order'
import {forgetVehicles, whenVehiclesLeave} from '../vehicles/removal'
import type {VehicleRole} from '../vehicles/vehicle'
import {sortVehicleRoles, updateVehicleRole} from './actions'

export type VehicleRoles = Readonly<Record<string, {vehicleId: string; role: VehicleRole}>>

interface VehicleRolesState {
  /** The user's role for each vehicle. Its order is the order of the vehicles everywhere. Null until the
   * account is loaded, because a vehicle without a role is removed from the phone. */
  data: VehicleRoles | null
}

export const vehicleRolesReducer: SliceReducer<VehicleRolesState> = createSlice({
  initialState: {data: null},
  cases: [
    on(success(fetchAccount), (_, {data}) => ({data: toRoles(data.vehicles)})),
    on(addVehicle, (state, {role, vehicle}) =>
      change(state, roles => setRole(roles, {vehicleId: vehicle._id, role})),
    ),
    // The creator of a vehicle is its owner. An account that was requested earlier does not list it yet.
    on(success(createVehicle), (state, {data}) =>
      change(state, roles => setRole(roles, {vehicleId: data._id, role: 'admin'})),
    ),
    on(sortVehicleRoles, sort),
    onEach(updateVehiclesOrder, sort),
    on(updateVehicleRole, (state, entry) => change(state, roles => setRole(roles, entry))),
    whenVehiclesLeave(forgetVehicles<VehicleRolesState>('data')),
  ],
  resetOn: LOGGED_OUT,
})

const toRoles = (entries: readonly VehicleRoleEntry[]): VehicleRoles =>
  Object.fromEntries(
    entries
      .filter(({_deleted}) => !_deleted)
      .map(({vehicleId, role}) => [vehicleId, {vehicleId, role}]),
  )

const setRole = (roles: VehicleRoles, {vehicleId, role}: VehicleRoleEntry): VehicleRoles => ({
  ...roles,
  [vehicleId]: {vehicleId, role},
})

function sort(state: VehicleRolesState, wanted: readonly string[]) {
  return change(state, roles => {
    const vehicleIds = sortVehicleIds(Object.keys(roles), wanted)
    return Object.fromEntries(vehicleIds.map(vehicleId => [vehicleId, roles[vehicleId]!]))
  })
}

const change = (
  state: VehicleRolesState,
  changeRoles: (roles: VehicleRoles) => VehicleRoles,
): VehicleRolesState => (state.data ? {data: changeRoles(state.data)} : state)
