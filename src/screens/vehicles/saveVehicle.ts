import type {Action} from '@/state/requests/actions'
import type {Outcome} from '@/state/requests/outcomes'
import type {Request} from '@/state/requests/useRequest'
import {fetchVehicle} from '@/state/vehicles/actions'

export interface Part {
  change: Action
  /** The service has it: it need not be sent again, whatever becomes of the rest. */
  onArrive: () => void
}

/** Saves what a form tells of a vehicle, one part after the other, and asks the service what it makes of the vehicle
 * now. Gives the outcome that has ended it too early, or null. */
export async function saveVehicle(
  request: Request,
  vehicleId: string,
  parts: readonly Part[],
): Promise<Outcome | null> {
  for (const {change, onArrive} of parts) {
    const outcome = await request(change)
    if (!outcome.success) return outcome
    onArrive()
  }
  await request(fetchVehicle({vehicleId}))
  return null
}
