import {LOGGED_OUT} from '../authentication/actions'
import {type ResponsePayload, success} from '../requests/actions'
import {changeEach} from '../requests/change'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import type {AccountDocument, VehicleRoleEntry} from '../user/account'
import {FETCH_ACCOUNT} from '../user/actions'
import {
  ADD_VEHICLE,
  type addVehicle,
  CREATE_VEHICLE,
  UPDATE_VEHICLES_ORDER,
} from '../vehicles/actions'
import {sortVehicleIds} from '../vehicles/order'
import {forgetVehicles, whenVehiclesLeave} from '../vehicles/removal'
import type {VehicleRole} from '../vehicles/vehicle'
import type {VehicleDocument} from '../vehicles/vehicleDocument'
import {SET_VEHICLE_ROLES, UPDATE_VEHICLE_ROLE} from './actions'

export type VehicleRoles = Readonly<Record<string, {vehicleId: string; role: VehicleRole}>>

interface VehicleRolesState {
  /** The user's role for each vehicle. Its order is the order of the vehicles everywhere. Null until the
   * account is loaded, because a vehicle without a role is removed from the phone. */
  data: VehicleRoles | null
}

export const vehicleRolesReducer: SliceReducer<VehicleRolesState> = createSlice({
  initialState: {data: null},
  cases: {
    [success(FETCH_ACCOUNT)]: (_, {data}: ResponsePayload<AccountDocument>) => ({
      data: toRoles(data.vehicles ?? []),
    }),
    [SET_VEHICLE_ROLES]: (_, entries: VehicleRoleEntry[]) => ({data: toRoles(entries)}),
    [ADD_VEHICLE]: (
      state,
      {role, vehicle}: NonNullable<ReturnType<typeof addVehicle>['payload']>,
    ) => change(state, roles => setRole(roles, {vehicleId: vehicle._id, role})),
    // The creator of a vehicle is its owner. An account that was requested earlier does not list it yet.
    [success(CREATE_VEHICLE)]: (state, {data}: ResponsePayload<VehicleDocument>) =>
      change(state, roles => setRole(roles, {vehicleId: data._id, role: 'admin'})),
    [UPDATE_VEHICLES_ORDER]: changeEach((state: VehicleRolesState, vehicleIds: readonly string[]) =>
      change(state, roles =>
        Object.fromEntries(
          sortVehicleIds(Object.keys(roles), vehicleIds).map(vehicleId => [
            vehicleId,
            roles[vehicleId]!,
          ]),
        ),
      ),
    ),
    [UPDATE_VEHICLE_ROLE]: (state, entry: VehicleRoleEntry) =>
      change(state, roles => setRole(roles, entry)),
    ...whenVehiclesLeave<VehicleRolesState>(forgetVehicles('data')),
  },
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

const change = (
  state: VehicleRolesState,
  changeRoles: (roles: VehicleRoles) => VehicleRoles,
): VehicleRolesState => (state.data ? {data: changeRoles(state.data)} : state)
