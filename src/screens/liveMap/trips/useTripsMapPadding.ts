import {interpolate, useDerivedValue} from 'react-native-reanimated'

import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {useBottomSheetStack} from '@/components/Sheet/bottomSheetStack'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useMapPadding} from '../map/useMapPadding'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'

/** Keeps the visible part of the map beside or above the trips sheet. Above its second snap point, the sheet
 * covers the map, whose padding then stays. */
export function useTripsMapPadding(sheet: BottomSheet) {
  const {animatedSnapPosition, snapPoints, hasPresented} = sheet
  const {animatedIsCurrentlyPresentingOrDismissing, isOnTop} = sheet
  const isOneColumn = useAvailableLayoutColumns() === 1
  const {screenTopOffset} = useNavigationConstants()
  const {bottom: bottomInset} = useSafeAreaInsets()
  const {columnWidth} = useVehicleSwitcherCardsContext()
  const {animatedCamera} = useVehiclesMapViewContext()
  const {animatedLastTransitionedSnapPosition} = useBottomSheetStack()

  const animatedTopMapPadding = useDerivedValue(() =>
    !isOneColumn && animatedCamera.get().target === 'vehicle' ? 0 : screenTopOffset,
  )
  // Beside the map, the open sheet takes a column at the left; a lowered one takes a strip at the bottom.
  const animatedBottomMapPadding = useDerivedValue(() => {
    const [first = 0, second = 0] = snapPoints.get()
    if (!isOneColumn) {
      if (animatedIsCurrentlyPresentingOrDismissing.get() !== false) return bottomInset
      return interpolate(animatedSnapPosition.get(), [first, second], [first, bottomInset], 'clamp')
    }
    // While the sheet opens, it takes over the padding from the one that it covers.
    const start = hasPresented.get() ? 0 : animatedLastTransitionedSnapPosition.get()
    return interpolate(
      animatedSnapPosition.get(),
      [0, first, second],
      [start, first, second],
      'clamp',
    )
  })
  const animatedLeftMapPadding = useDerivedValue(() => {
    if (isOneColumn) return 0
    if (animatedIsCurrentlyPresentingOrDismissing.get() !== false) return columnWidth
    const [first = 0, second = 0] = snapPoints.get()
    return interpolate(animatedSnapPosition.get(), [first, second], [0, columnWidth], 'clamp')
  })
  useMapPadding({
    animatedTopMapPadding,
    animatedBottomMapPadding,
    animatedLeftMapPadding,
    isOnTop,
  })
}
