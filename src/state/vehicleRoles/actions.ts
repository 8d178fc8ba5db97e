import {createPlainAction} from '../requests/actions'
import type {VehicleRoleEntry} from '../user/account'

export const SET_VEHICLE_ROLES = 'vehicles/SET_VEHICLE_ROLES'
export const setVehicleRoles = createPlainAction<readonly VehicleRoleEntry[]>(SET_VEHICLE_ROLES)

export const UPDATE_VEHICLE_ROLE = 'vehicles/UPDATE_VEHICLE_ROLE'
export const updateVehicleRole =
  createPlainAction<Omit<VehicleRoleEntry, '_deleted'>>(UPDATE_VEHICLE_ROLE)
