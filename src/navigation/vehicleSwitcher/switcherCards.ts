import type {SharedValue} from 'react-native-reanimated'

/** Moves the strip of vehicle cards. */
export interface VehicleSwitcherCardsListHandle {
  /** Without animation the vehicle is switched at once, else when the strip has come to rest. */
  scrollToIndex: (index: number, animated?: boolean) => void
}

/** What other screens need of the strip. */
export interface VehicleSwitcherCards {
  snapInterval: number
  combinedCardHorizontalInset: number
  animatedContentWidth: SharedValue<number>
  animatedCurrentIndex: SharedValue<number>
  getCurrentVehicleId: () => string | undefined
  /** Empty while no strip is shown. */
  getFlatListRef: () => {readonly current: VehicleSwitcherCardsListHandle | null}
}

/** The strip that was shown last. It outlives it: look whether its list is still there. */
export const VehiclesSwitcherCardsContextReference: {current: VehicleSwitcherCards | null} = {
  current: null,
}
