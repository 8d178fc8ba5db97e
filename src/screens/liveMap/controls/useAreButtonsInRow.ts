import {useDerivedValue} from 'react-native-reanimated'

import {useSharedState} from '@/components/Motion/useSharedState'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'

import {VEHICLES_MAP_BUTTON_PADDING, VEHICLES_MAP_BUTTON_WIDTH} from '../map/sizes'
import {useGreatestControlsHeight} from '../sheets/leadingSheet'
import {useTopOfControls} from './useTopOfControls'

const LEAST_GAP = 8
/** The height of the settings button and three buttons below it, two of which are joined. */
const COLUMN = 4 * VEHICLES_MAP_BUTTON_WIDTH + VEHICLES_MAP_BUTTON_PADDING + LEAST_GAP

/** Whether the buttons above the sheets are placed side by side: in a low window, a column would reach the
 * settings button. */
export function useAreButtonsInRow() {
  const {height} = useWindowDimensions()
  const top = useTopOfControls()
  const ride = useGreatestControlsHeight()
  return useSharedState(useDerivedValue(() => height - top - ride.get() < COLUMN))
}
