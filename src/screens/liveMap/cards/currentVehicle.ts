import {isEqual} from 'es-toolkit'

import type {Vehicle} from '@/state/vehicles/vehicle'

import type {LocationSnapshot} from '../map/activeMarkerMovement'

/** The vehicle of the current card as animations follow it. What they do not need stays in the store:
 * on a phone each new record is copied to the thread that draws. */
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

/** The record before when it says the same, so that nothing moves for a report of fuel or battery. */
export function nextCurrentVehicle(
  before: CurrentVehicle | null,
  vehicle: Vehicle | undefined,
): CurrentVehicle | null {
  const next = vehicle ? toCurrentVehicle(vehicle) : null
  return isEqual(before, next) ? before : next
}
