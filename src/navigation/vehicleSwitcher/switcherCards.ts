import {useSyncExternalStore} from 'react'

let cardVehicleIds: readonly string[] | null = null
const listeners = new Set<() => void>()

/** To be called by the strip once the cards are drawn, and with null when it goes. */
export function publishCardVehicleIds(vehicleIds: readonly string[] | null) {
  cardVehicleIds = vehicleIds
  for (const listener of listeners) listener()
}

/** The vehicles that have a card by now, in the order of the cards; null while no strip is shown. The store
 * knows of a new vehicle earlier, when the strip cannot scroll to it yet. */
export const useCardVehicleIds = () => useSyncExternalStore(subscribe, () => cardVehicleIds)

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}
