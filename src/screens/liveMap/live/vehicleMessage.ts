import {isPlainObject} from 'es-toolkit'

import type {RealtimeMessage} from '@/state/realtime/parseMessage'
import type {PatchOperation} from '@/state/requests/patchOperation'
import {
  additivelyUpdateVehicleStatsFromRealtimeUpdate,
  type RealtimeChange,
  updateVehicleFromRealtimePatch,
} from '@/state/vehicles/actions'
import {VehicleUpdate} from '@/state/vehicles/vehicleDocument'

/** The members that a patch can change here. For any other, the whole vehicle would have to be fetched. */
const PATCH_PATHS: readonly unknown[] = [
  '/imei',
  '/model/make',
  '/model/name',
  '/nickName',
  '/vin',
  '/model/year',
]

/** The change in a message of a vehicle's topic; null if there is none. */
export function toRealtimeChange(
  vehicleId: string,
  {action, value}: RealtimeMessage,
): RealtimeChange | null {
  if (action === 'update') {
    const update = VehicleUpdate(value)
    return update ? additivelyUpdateVehicleStatsFromRealtimeUpdate({...update, vehicleId}) : null
  }
  if (action === 'patch' && Array.isArray(value)) {
    const patchOps = value.filter(isKnownOperation)
    if (patchOps.length > 0) return updateVehicleFromRealtimePatch({patchOps, vehicleId})
  }
  return null
}

const isKnownOperation = (operation: unknown): operation is PatchOperation =>
  isPlainObject(operation) && PATCH_PATHS.includes(operation.path)
