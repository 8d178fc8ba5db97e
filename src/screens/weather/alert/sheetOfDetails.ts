import {createBottomSheet} from '@/components/Sheet/createBottomSheet'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'

/** The sheet over the map of a weather alert. It cannot be closed. */
export const detailsSheet = createBottomSheet('WeatherAlertDetailsBottomSheet')

export function useSnapPoints() {
  const {height} = useWindowDimensions()
  const {occupiableScreenHeight, screenTopOffset} = useNavigationConstants()
  return [0.125 * height, 0.4 * height, occupiableScreenHeight - screenTopOffset + 1]
}
