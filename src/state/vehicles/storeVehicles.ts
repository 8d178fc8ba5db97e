import {omit} from 'es-toolkit'

import {applyPatch} from '../requests/patchOperation'
import type {RealtimeChange} from './actions'
import {mergeDocuments} from './mergeDocuments'
import {readVehicle} from './readVehicle'
import {shapeVehicle} from './shapeVehicle'
import type {Vehicle} from './vehicle'
import type {VehicleDocument} from './vehicleDocument'
import {findVehicle, putVehicles, toVehicleTable, type VehicleTable} from './vehicleTable'

type Vehicles = VehicleTable | null

/** Stores documents in place of those of the same vehicles. */
export const storeDocuments = (vehicles: Vehicles, documents: readonly VehicleDocument[]) =>
  documents.length === 0
    ? vehicles
    : putVehicles(
        vehicles,
        documents.map(document => updateVehicle(findVehicle(vehicles, document._id), document)),
      )

/** Leaves exactly the listed vehicles. */
export const replaceVehicles = (vehicles: Vehicles, documents: readonly VehicleDocument[]) =>
  toVehicleTable(
    documents.map(document => updateVehicle(findVehicle(vehicles, document._id), document)),
  )

/** Leaves exactly the listed vehicles, and of each what the list does not tell. */
export const mergeVehicles = (vehicles: Vehicles, documents: readonly VehicleDocument[]) =>
  toVehicleTable(
    documents.map(document => {
      const stored = findVehicle(vehicles, document._id)
      const vehicle = updateVehicle(stored, document)
      const told: Vehicle = {
        ...omit(vehicle, UNTOLD_IN_LISTS),
        insurance: omit(vehicle.insurance, ['logoUrl']),
      }
      return stored ? mergeDocuments(stored, told) : told
    }),
  )

const UNTOLD_IN_LISTS = [
  'deviceProvisioning',
  'deviceIsProvisioning',
  'unviewedAlertsCountByType',
  'hasRoadsideAssistance',
  'roadSide',
  'impactEvents',
] as const satisfies (keyof Vehicle)[]

/** Merges live messages in their order; a vehicle is shaped once, however many concern it. */
export function mergeRealtimeChanges(vehicles: Vehicles, changes: readonly RealtimeChange[]) {
  const documents = new Map<string, VehicleDocument>()
  for (const {payload, meta} of changes) {
    const {vehicleId} = meta
    const stored = documents.get(vehicleId) ?? findVehicle(vehicles, vehicleId)?._document
    if (!stored || !payload) continue
    const changed = Array.isArray(payload)
      ? applyPatch(stored, payload)
      : mergeDocuments(stored, omit(payload, ['vehicleId']))
    documents.set(vehicleId, keepNewestStats(stored, changed))
  }
  return storeDocuments(vehicles, [...documents.values()])
}

export function updateVehicle(stored: Vehicle | undefined, document: VehicleDocument): Vehicle {
  const vehicle = shapeVehicle(keepNewestStats(stored?._document, readVehicle(document)))
  return {
    ...vehicle,
    // Counted by a request of its own too, perhaps before the vehicle was fetched for itself.
    unviewedAlertsCountByType:
      vehicle.unviewedAlertsCountByType ?? stored?.unviewedAlertsCountByType,
  }
}

/** Answers and messages overtake each other: readings older than the known ones are dropped as a whole,
 * or the car would jump back on the map. */
function keepNewestStats(
  stored: VehicleDocument | undefined,
  document: VehicleDocument,
): VehicleDocument {
  const storedTime = stored?.stats?.lastUpdated
  const time = document.stats?.lastUpdated ?? ''
  return storedTime && time < storedTime ? {...document, stats: stored.stats} : document
}
