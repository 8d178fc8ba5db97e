import {isPlainObject} from 'es-toolkit'

import {updateVehicle} from './storeVehicles'
import type {Vehicle} from './vehicle'
import {toVehicleTable, type VehicleTable} from './vehicleTable'

/** The vehicles may have been stored by another release, which derived other members. So they are derived again
 * from their documents. */
export function readStoredVehicles(stored: unknown): VehicleTable | undefined {
  if (!isPlainObject(stored)) return undefined
  const isTable = Array.isArray(stored.vehicles)
  // Other releases keep each vehicle under its id.
  const entries: unknown[] = isTable ? stored.vehicles : Object.values(stored)
  const vehicles = entries.filter(isWhole)
  if (!isTable && vehicles.length === 0) return undefined
  return toVehicleTable(vehicles.map(vehicle => updateVehicle(vehicle, vehicle._document)))
}

const isWhole = (vehicle: unknown): vehicle is Vehicle =>
  isPlainObject(vehicle) &&
  isPlainObject(vehicle._document) &&
  typeof vehicle._document._id === 'string'
