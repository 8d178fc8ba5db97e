/*
 * Shows the card of a single vehicle in a sheet over the map. The component connects the sheet to
 * screen tracking, the padding of the map and the back button, and leaves the content to
 * LaterSheetContent, which receives it by name. It has to be rendered below the sheet's provider
 * and within a sheet stack, as its hooks read both.
 */
import {interpolate, useDerivedValue, useSharedValue} from 'react-native-reanimated'
import {useStore} from 'react-redux'

import {BottomSheetModal} from '@/components/Sheet/BottomSheetModal'
import {useBottomSheetStack} from '@/components/Sheet/bottomSheetStack'
import {withGlobalNavigationPropsForBottomSheet} from '@/components/Sheet/withGlobalNavigationPropsForBottomSheet'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSelectOnMap} from '@/state/selectOnMap'

import {LaterSheetContent} from '../later/LaterSheetContent'
import {useMapPadding} from '../map/useMapPadding'
import {useSingleVehicleBottomSheetContext} from './singleVehicleSheet'
import {useTrackScreenViewOnBottomSheetFocus} from './useTrackScreenViewOnBottomSheetFocus'

/** The card of a vehicle that is not in the strip. Currently the strip contains all vehicles, so it never
 * opens. */
export const SingleVehicleBottomSheet = withGlobalNavigationPropsForBottomSheet(
  useSingleVehicleBottomSheetContext,
)(() => {
  const context = useSingleVehicleBottomSheetContext()
  const onPresented = useGlobalNavigationProps('SingleVehicleBottomSheet', 'onPresented')
  useTrackScreenViewOnBottomSheetFocus({context, screenName: 'Single Vehicle Card'})
  useSheetPadding()
  return (
    <BottomSheetModal
      sheet={context}
      index={1}
      accessibilityLabel="Vehicle"
      onPresented={onPresented}
      backHandler={useReturnToStrip()}
    >
      <LaterSheetContent name="SingleVehicleSheetContent" />
    </BottomSheetModal>
  )
})

/** The back button closes the sheet, and the map returns to the vehicle whose card lies below. */
function useReturnToStrip() {
  // The state is read when the button is pressed, so the id is current and the sheet need not
  // render whenever it changes.
  const {getState} = useStore<RootState>()
  const selectOnMap = useSelectOnMap()
  return () => {
    const {data: vehicleId} = getState().lastSelectedMultiVehicleSwitcherFlatlistVehicleId
    if (vehicleId !== null) selectOnMap({vehicleId})
    return false
  }
}

function useSheetPadding() {
  const {animatedSnapPosition, hasPresented, isOnTop, snapPoints} =
    useSingleVehicleBottomSheetContext()
  const {animatedLastTransitionedSnapPosition} = useBottomSheetStack()
  const none = useSharedValue(0)
  const animatedBottomMapPadding = useDerivedValue(() => {
    // While the sheet opens, the padding starts from where the stack last came to rest, so the map
    // does not jump to 0 first. Once it has opened, the padding goes down to 0 with it.
    const start = hasPresented.get() ? 0 : animatedLastTransitionedSnapPosition.get()
    const [, highest = 0] = snapPoints.get()
    // With a start of 100 and a highest point of 400, a sheet at 200 gives 250 while it opens and
    // 200 afterwards. Clamping keeps an overshoot from moving the map.
    return interpolate(animatedSnapPosition.get(), [0, highest], [start, highest], 'clamp')
  })
  useMapPadding({
    animatedTopMapPadding: none,
    animatedLeftMapPadding: none,
    animatedBottomMapPadding,
    isOnTop,
  })
}
