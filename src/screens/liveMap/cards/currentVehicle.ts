import {isEqual} from 'es-toolkit'

import type {Vehicle} from '@/state/vehicles/vehicle'

import type {LocationSnapshot} from '../map/activeMarkerMovement'

/** The data of the current card's vehicle that animations need. The rest stays in the store, because phones
 * copy each new record to the rendering thread. */
export interface CurrentVehicle {
  id: string
  isRunning: boolean
  realTimeDataIntervalMs: number
  /** Null while the position is unknown. */
  latest: LocationSnapshot | null
  secondLast: LocationSnapshot | null
}

function toCurrentVehicle(vehicle: Vehicle): CurrentVehicle {
  const {id, isRunning = false, realTimeDataIntervalMs, coordinate, locationHistory} = vehicle
  const {speed, heading, locationLastUpdated} = vehicle
  const [before] = locationHistory ?? []
  return {
    id,
    isRunning,
    realTimeDataIntervalMs,
    latest: coordinate ? {...coordinate, speed, heading, locationLastUpdated} : null,
    secondLast: before ? toLocationSnapshot(before) : null,
  }
}

const toLocationSnapshot = ({
  timestamp,
  ...fix
}: NonNullable<Vehicle['locationHistory']>[number]): LocationSnapshot => ({
  ...fix,
  locationLastUpdated: timestamp,
})

/** Returns the previous record if nothing has changed, so that reports of fuel or battery move nothing. */
export function nextCurrentVehicle(
  before: CurrentVehicle | null,
  vehicle: Vehicle | undefined,
): CurrentVehicle | null {
  const next = vehicle ? toCurrentVehicle(vehicle) : null
  return isEqual(before, next) ? before : next
}
