import {createContext, type RefObject, useContext} from 'react'
import type {SharedValue} from 'react-native-reanimated'

import type {PagerHandle} from '@/components/Pager/Pager'

import type {CardGeometry} from './cardGeometry'
import type {CurrentVehicle} from './currentVehicle'
import type {SwitcherVehicle} from './switcherVehicles'

/** The strip of vehicle cards: its measures, and which card is the current one. */
export interface VehicleSwitcherCardsContextValue extends CardGeometry {
  animatedCurrentIndex: SharedValue<number>
  getCurrentVehicleId: () => string | undefined
  /** Moves the strip. Without animation the vehicle is switched at once, else when the strip has come to rest. */
  strip: RefObject<PagerHandle | null>
  /** How far the strip has been scrolled. */
  animatedPosition: SharedValue<number>
  animatedSortedVehiclesList: SharedValue<readonly SwitcherVehicle[]>
  /** Follows the current card and what its vehicle reports. */
  animatedCurrentVehicle: SharedValue<CurrentVehicle | null>
  /** A fetch of the current vehicle is under way. */
  animatedFetchVehicleIsLoading: SharedValue<boolean>
}

export const VehicleSwitcherCardsContext = createContext<VehicleSwitcherCardsContextValue | null>(
  null,
)

export function useVehicleSwitcherCardsContext() {
  const context = useContext(VehicleSwitcherCardsContext)
  if (!context) throw new Error('There is no strip of vehicle cards around this component.')
  return context
}
