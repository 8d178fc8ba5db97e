import type {Data, User, Vehicle} from './data'
import type {Service} from './Service'
import {ServiceError} from './ServiceError'

type Asking = {user: User; parameters: {vehicleId: string}}

/** The vehicle of a call, which everyone with a role may read. */
export function readableVehicle({data}: Service, {user, parameters}: Asking): Vehicle {
  const vehicle = data.vehicles.get(parameters.vehicleId)
  if (!vehicle || !roleOf(user, vehicle._id)) {
    throw new ServiceError(403, {reason: 'VEHICLE_NOT_FOUND', message: 'Vehicle not found'})
  }
  return vehicle
}

/** The vehicle of a call that changes it, which viewers must not do. The refusal has no reason, since the
 * vehicle is not gone. */
export function changeableVehicle(service: Service, call: Asking): Vehicle {
  const vehicle = readableVehicle(service, call)
  if (roleOf(call.user, vehicle._id) !== 'admin') {
    throw new ServiceError(403, {message: 'Viewers cannot change this vehicle'})
  }
  return vehicle
}

export function ownVehicle(service: Service, call: Asking): Vehicle {
  const vehicle = readableVehicle(service, call)
  if (vehicle.primaryUser.userId !== call.user._id) {
    throw new ServiceError(403, {message: 'Only the owner may do this'})
  }
  return vehicle
}

export const roleOf = (user: User, vehicleId: string) =>
  user.account.vehicles.find(entry => entry.vehicleId === vehicleId)?.role

export const usersOf = (data: Data, vehicleId: string) =>
  [...data.users.values()].filter(user => roleOf(user, vehicleId))
