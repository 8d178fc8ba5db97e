import {isPlainObject} from 'es-toolkit'

import {updateVehicle} from './storeVehicles'
import type {Vehicle} from './vehicle'
import {toVehicleTable, type VehicleTable} from './vehicleTable'

/** Another release may have stored them, which derived other members from the same documents. */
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
