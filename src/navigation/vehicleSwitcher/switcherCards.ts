import {useSyncExternalStore} from 'react'
import type {SharedValue} from 'react-native-reanimated'

/** Moves the strip of vehicle cards. */
export interface VehicleSwitcherCardsListHandle {
  /** Without animation the vehicle is switched at once, else when the strip has come to rest. */
  scrollToIndex: (index: number, animated?: boolean) => void
}

/** What other screens need of the strip. */
export interface VehicleSwitcherCards {
  animatedCurrentIndex: SharedValue<number>
  getCurrentVehicleId: () => string | undefined
  /** Empty while no strip is shown. */
  getFlatListRef: () => {readonly current: VehicleSwitcherCardsListHandle | null}
}

/** The strip that was shown last. It outlives it: look whether its list is still there. */
export const VehiclesSwitcherCardsContextReference: {current: VehicleSwitcherCards | null} = {
  current: null,
}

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
