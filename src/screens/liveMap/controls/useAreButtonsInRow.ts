import {useDerivedValue} from 'react-native-reanimated'

import {useSharedState} from '@/components/Motion/useSharedState'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'

import {VEHICLES_MAP_BUTTON_PADDING, VEHICLES_MAP_BUTTON_WIDTH} from '../map/mapConstants'
import {useHighestRideOnSheets} from '../sheets/leadingSheet'
import {useTopOfControls} from './useTopOfControls'

const LEAST_GAP = 8
/** The settings, and below them three buttons of which two hang together. */
const COLUMN = 4 * VEHICLES_MAP_BUTTON_WIDTH + VEHICLES_MAP_BUTTON_PADDING + LEAST_GAP

/** Whether the buttons that stand on the sheets stand side by side: in a low window they would reach the settings
 * above them. */
export function useAreButtonsInRow() {
  const {height} = useWindowDimensions()
  const top = useTopOfControls()
  const ride = useHighestRideOnSheets()
  return useSharedState(useDerivedValue(() => height - top - ride.get() < COLUMN))
}
