import {createBottomSheet} from '@/components/Sheet/createBottomSheet'

/** Carries the strip of cards, below all other sheets of the live map. */
export const {Provider: CardsSheetProvider, useSheet: useVehicleSwitcherCardsBottomSheetContext} =
  createBottomSheet('VehicleSwitcherCardsBottomSheet')
