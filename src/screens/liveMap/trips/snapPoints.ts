import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

/** In points: the space between the highest sheet and the top bar. */
const MARGIN = 10

interface Room {
  /** The visible height at the lowest position. */
  lowest: number
  highest: number
  windowHeight: number
  columns: 1 | 2
}

/** Beside the map, a sheet is either open or closed. Over the map, it can also leave the upper half free,
 * unless the window is too low. */
export function toSnapPoints({lowest, highest, windowHeight, columns}: Room) {
  const half = windowHeight / 2
  const hasHalf = columns === 1 && lowest < half && half < highest
  return hasHalf ? [lowest, half, highest] : [lowest, highest]
}

/** The snap points of a trips sheet with the given height at its lowest position. */
export function useTripSheetSnapPoints(lowest: number) {
  const {screenTopOffset, occupiableScreenHeight} = useNavigationConstants()
  return toSnapPoints({
    lowest: lowest + useSafeAreaInsets().bottom,
    highest: occupiableScreenHeight - screenTopOffset - MARGIN,
    windowHeight: useWindowDimensions().height,
    columns: useAvailableLayoutColumns(),
  })
}
