import type {ViewStyle} from 'react-native'

import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'

/** The place of a trips sheet beside the map, if there is room for both. */
export function useSheetColumn(): ViewStyle | undefined {
  const isOneColumn = useAvailableLayoutColumns() === 1
  const {cardWidth, inset} = useVehicleSwitcherCardsContext()
  return isOneColumn ? undefined : {left: inset, right: undefined, width: cardWidth}
}
