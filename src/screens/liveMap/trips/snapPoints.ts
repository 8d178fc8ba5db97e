import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

/** What stays free between the highest sheet and the top bar. */
const MARGIN = 10

interface Room {
  /** What the sheet shows when it is at its lowest. */
  lowest: number
  highest: number
  windowHeight: number
  columns: 1 | 2
}

/** Beside the map a sheet is either open or not. Over it, it can also leave the upper half free, unless the
 * window is too low for that. */
export function toSnapPoints({lowest, highest, windowHeight, columns}: Room) {
  const half = windowHeight / 2
  const hasHalf = columns === 1 && lowest < half && half < highest
  return hasHalf ? [lowest, half, highest] : [lowest, highest]
}

/** Of a sheet of trips that shows so much above the safe area when it is at its lowest. */
export function useTripSheetSnapPoints(lowest: number) {
  const {screenTopOffset, occupiableScreenHeight} = useNavigationConstants()
  return toSnapPoints({
    lowest: lowest + useSafeAreaInsets().bottom,
    highest: occupiableScreenHeight - screenTopOffset - MARGIN,
    windowHeight: useWindowDimensions().height,
    columns: useAvailableLayoutColumns(),
  })
}
