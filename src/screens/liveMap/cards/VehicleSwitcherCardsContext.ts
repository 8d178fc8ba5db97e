import {createContext, type RefObject, useContext} from 'react'
import type {SharedValue} from 'react-native-reanimated'

import type {PagerHandle} from '@/components/Pager/Pager'

import type {CardGeometry} from './cardGeometry'
import type {CurrentVehicle} from './currentVehicle'
import type {SwitcherVehicle} from './switcherVehicles'

/** The strip of vehicle cards: its measures, and the current card. */
export interface VehicleSwitcherCardsContextValue extends CardGeometry {
  animatedCurrentIndex: SharedValue<number>
  getCurrentVehicleId: () => string | undefined
  /** Moves the strip. Without animation the vehicle is selected at once, otherwise when the strip has stopped. */
  strip: RefObject<PagerHandle | null>
  /** How far the strip has been scrolled. */
  animatedPosition: SharedValue<number>
  animatedSortedVehiclesList: SharedValue<readonly SwitcherVehicle[]>
  /** The vehicle of the current card with its reports. */
  animatedCurrentVehicle: SharedValue<CurrentVehicle | null>
  /** Whether the current vehicle is being fetched. */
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
