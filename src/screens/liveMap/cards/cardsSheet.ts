import {createBottomSheet} from '@/components/Sheet/createBottomSheet'

/** The sheet with the strip of vehicle cards, below all other sheets of the live map. */
export const {Provider: CardsSheetProvider, useSheet: useVehicleSwitcherCardsBottomSheetContext} =
  createBottomSheet('VehicleSwitcherCardsBottomSheet')
