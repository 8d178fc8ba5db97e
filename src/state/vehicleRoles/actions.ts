import {createPlainAction} from '../requests/actions'
import type {VehicleRoleEntry} from '../user/account'

export const SORT_VEHICLE_ROLES = 'vehicles/SORT_VEHICLE_ROLES'
/** Takes the ids of vehicles in their new order. */
export const sortVehicleRoles = createPlainAction<readonly string[]>(SORT_VEHICLE_ROLES)

export const UPDATE_VEHICLE_ROLE = 'vehicles/UPDATE_VEHICLE_ROLE'
export const updateVehicleRole =
  createPlainAction<Omit<VehicleRoleEntry, '_deleted'>>(UPDATE_VEHICLE_ROLE)
