import {isPlainObject} from 'es-toolkit'

import {updateVehicle} from './storeVehicles'
import type {Vehicle} from './vehicle'
import {toVehicleTable, type VehicleTable} from './vehicleTable'

/** The vehicles may have been stored by another release, which derived other members. So they are derived again
 * from their documents. */
export function readStoredVehicles(stored: unknown): VehicleTable | undefined {
  if (!isPlainObject(stored) || !Array.isArray(stored.vehicles)) return undefined
  const vehicles: unknown[] = stored.vehicles
  return toVehicleTable(
    vehicles.filter(isWhole).map(vehicle => updateVehicle(vehicle, vehicle._document)),
  )
}

const isWhole = (vehicle: unknown): vehicle is Vehicle =>
  isPlainObject(vehicle) &&
  isPlainObject(vehicle._document) &&
  typeof vehicle._document._id === 'string'
