import {omit} from 'es-toolkit'

import {applyPatch} from '../requests/patchOperation'
import {isOutdated} from '../serverClock/serverClock'
import type {RealtimeChange} from './actions'
import {mergeDocuments} from './mergeDocuments'
import {shapeVehicle} from './shapeVehicle'
import type {Vehicle} from './vehicle'
import {VehicleDocument} from './vehicleDocument'
import {findVehicle, putVehicles, toVehicleTable, type VehicleTable} from './vehicleTable'

type Vehicles = VehicleTable | null

/** Adds documents, or replaces those of the same vehicles. */
export const storeDocuments = (vehicles: Vehicles, documents: readonly VehicleDocument[]) =>
  documents.length === 0
    ? vehicles
    : putVehicles(
        vehicles,
        documents.map(document => updateVehicle(findVehicle(vehicles, document._id), document)),
      )

/** Replaces all vehicles by the listed ones. */
export const replaceVehicles = (vehicles: Vehicles, documents: readonly VehicleDocument[]) =>
  toVehicleTable(
    documents.map(document => updateVehicle(findVehicle(vehicles, document._id), document)),
  )

/** Keeps only the listed vehicles, with the details that the list lacks. */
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

/** Applies live messages in their order. Each vehicle is derived only once, however many messages concern it. */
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
  const vehicle = shapeVehicle(
    keepNewestStats(stored?._document, VehicleDocument(document) ?? document),
  )
  return {
    ...vehicle,
    // Also fetched by a request of its own, perhaps before the vehicle itself.
    unviewedAlertsCountByType:
      vehicle.unviewedAlertsCountByType ?? stored?.unviewedAlertsCountByType,
  }
}

/** Answers and messages may arrive in another order. Older readings are ignored as a whole, or the vehicle
 * would jump back on the map. */
function keepNewestStats(
  stored: VehicleDocument | undefined,
  document: VehicleDocument,
): VehicleDocument {
  const storedTime = stored?.stats?.lastUpdated
  const time = document.stats?.lastUpdated
  return storedTime && (!time || isOutdated(time, storedTime))
    ? {...document, stats: stored.stats}
    : document
}
