import type {ViewStyle} from 'react-native'

import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'

/** The place of a sheet of trips beside the map, where both have room. */
export function useSheetColumn(): ViewStyle | undefined {
  const isOneColumn = useAvailableLayoutColumns() === 1
  const {cardWidth, inset} = useVehicleSwitcherCardsContext()
  return isOneColumn ? undefined : {left: inset, right: undefined, width: cardWidth}
}
