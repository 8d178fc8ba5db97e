import type {Action} from '@/state/requests/actions'
import type {Unsuccessful} from '@/state/requests/outcomes'
import type {Request} from '@/state/requests/useRequest'
import {fetchVehicle} from '@/state/vehicles/actions'

export interface Part {
  change: Action
  /** Called when this part is saved, and need not be sent again if another part fails. */
  onArrive: () => void
}

/** Saves the parts of a vehicle's form one after the other, and then fetches the vehicle. Returns the outcome
 * that has stopped it, or null. */
export async function saveVehicle(
  request: Request,
  vehicleId: string,
  parts: readonly Part[],
): Promise<Unsuccessful | null> {
  for (const {change, onArrive} of parts) {
    const outcome = await request(change)
    if (outcome.kind !== 'success') return outcome
    onArrive()
  }
  await request(fetchVehicle({vehicleId}))
  return null
}
