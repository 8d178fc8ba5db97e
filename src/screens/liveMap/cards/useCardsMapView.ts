import {useAnimatedReaction, useDerivedValue, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {useStore} from 'react-redux'
import {useBottomSheetStack} from '@/components/Sheet/bottomSheetStack'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {isAndroid} from '@/platform/device/operatingSystem'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import type {RootState} from '@/state/rootReducer'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {DEFAULT_VEHICLE_CAMERA, type VehiclesMapBoundMode} from '../map/mapConstants'
import {useBoundAfterPadding} from '../map/useBoundAfterPadding'
import {useBoundMapAfterAppInactive} from '../map/useBoundMapAfterAppInactive'
import {useMapPadding} from '../map/useMapPadding'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {type CoveredMap, cardsMapPadding, hasSettledPadding} from './cardsMapPadding'
import {useVehicleSwitcherCardsBottomSheetContext} from './cardsSheet'
import {useVehicleSwitcherCardsContext} from './VehicleSwitcherCardsContext'

const BOUND_DELAY = isAndroid() ? 275 : 0

/** Sets the map's padding for the cards, and moves the camera to the vehicle when the cards become the top
 * sheet. */
export function useCardsMapView() {
  const sheet = useVehicleSwitcherCardsBottomSheetContext()
  const {isLastInAnimatedStack} = sheet
  const {animatedMapBoundData} = useVehiclesMapViewContext()
  const columns = useAvailableLayoutColumns()
  const covered = useCoveredMap()
  const padding = useDerivedValue(() => cardsMapPadding(covered.get()))
  useMapPadding({
    animatedTopMapPadding: useDerivedValue(() => padding.get().top),
    animatedBottomMapPadding: useDerivedValue(() => padding.get().bottom),
    animatedLeftMapPadding: useDerivedValue(() => padding.get().left),
    animatedIsFocused: sheet.isFocused,
  })

  const animatedTriggerMapBoundUpdate = useSharedValue(false)
  useBoundMapAfterAppInactive({context: sheet, animatedTriggerMapBoundUpdate})
  useAnimatedReaction(
    () => isLastInAnimatedStack.get(),
    (isInFront, wasInFront) => {
      if (isInFront && !wasInFront) animatedTriggerMapBoundUpdate.set(true)
    },
  )
  useAnimatedReaction(
    () => isLastInAnimatedStack.get() && animatedTriggerMapBoundUpdate.get(),
    isWanted => {
      if (!isWanted) return
      animatedTriggerMapBoundUpdate.set(false)
      animatedMapBoundData.set({mode: 'vehicle', boundAfterMapPaddingDetermined: true})
    },
  )

  const boundMap = useMapBinder()
  useAnimatedReaction(
    () => ({
      isResting:
        isLastInAnimatedStack.get() &&
        !sheet.animatedIsSnapping.get() &&
        hasSettledPadding(covered.get()),
      position: covered.get().position,
      boundData: animatedMapBoundData.get(),
    }),
    ({isResting, position, boundData}, before) => {
      if (!isResting || !before) return
      const {boundAfterMapPaddingDetermined: isAskedFor, mode} = boundData
      // With two columns, the visible part of the map has another shape at each height of the sheet.
      const hasNewShape = columns === 2 && mode === 'vehicles' && position !== before.position
      if (isAskedFor || hasNewShape) scheduleOnRN(boundMap, mode)
    },
    [boundMap, columns],
  )
}

function useCoveredMap() {
  const {animatedMapBoundData} = useVehiclesMapViewContext()
  const {animatedLastTransitionedSnapPosition} = useBottomSheetStack()
  const {columnWidth} = useVehicleSwitcherCardsContext()
  const {screenTopOffset} = useNavigationConstants()
  const {bottom: bottomInset} = useSafeAreaInsets()
  const columns = useAvailableLayoutColumns()
  const {
    animatedIsCurrentlyPresentingOrDismissing,
    animatedSnapPosition,
    hasPresented,
    snapPoints,
  } = useVehicleSwitcherCardsBottomSheetContext()
  return useDerivedValue<CoveredMap>(() => ({
    position: animatedSnapPosition.get(),
    snapPoints: snapPoints.get(),
    hasPresented: hasPresented.get(),
    isPresentingOrDismissing: animatedIsCurrentlyPresentingOrDismissing.get() ?? true,
    positionBefore: animatedLastTransitionedSnapPosition.get(),
    mode: animatedMapBoundData.get().mode,
    columns,
    screenTopOffset,
    bottomInset,
    columnWidth,
  }))
}

function useMapBinder() {
  const {getState} = useStore<RootState>()
  const {boundToVehicle, boundToVehicles, getMapViewRef} = useVehiclesMapViewContext()
  const {getCurrentVehicleId} = useVehicleSwitcherCardsContext()
  const boundAfterPadding = useBoundAfterPadding(BOUND_DELAY)

  return useLatestCallback((mode: VehiclesMapBoundMode) => {
    const vehicle = getVehicleByVehicleId(getState(), {vehicleId: getCurrentVehicleId()})
    if (!vehicle?.coordinate) {
      getMapViewRef().current?.setCamera(DEFAULT_VEHICLE_CAMERA)
      return
    }
    boundAfterPadding(mode, mode === 'vehicles' ? boundToVehicles : boundToVehicle)
  })
}
