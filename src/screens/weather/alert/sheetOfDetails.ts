import {createBottomSheet} from '@/components/Sheet/createBottomSheet'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'

/** Lies over the map of a weather alert for as long as the map is there. */
export const detailsSheet = createBottomSheet('WeatherAlertDetailsBottomSheet')

export function useSnapPoints() {
  const {height} = useWindowDimensions()
  const {occupiableScreenHeight, screenTopOffset} = useNavigationConstants()
  return [0.125 * height, 0.4 * height, occupiableScreenHeight - screenTopOffset + 1]
}
