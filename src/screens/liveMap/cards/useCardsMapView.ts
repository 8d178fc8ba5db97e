import {useAnimatedReaction, useDerivedValue} from 'react-native-reanimated'
import {useStore} from 'react-redux'

import {useBottomSheetStack} from '@/components/Sheet/bottomSheetStack'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {isAndroid} from '@/platform/device/operatingSystem'
import type {RootState} from '@/state/rootReducer'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import type {CameraTarget} from '../camera/cameraState'
import {useFollowAfterPadding} from '../camera/useFollowAfterPadding'
import {type SheetCover, useSheetView} from '../camera/useSheetView'
import {useSeaView} from '../camera/views'
import {useMapPadding} from '../map/useMapPadding'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {type CoveredMap, cardsMapPadding, hasSettledPadding} from './cardsMapPadding'
import {useVehicleSwitcherCardsBottomSheetContext} from './cardsSheet'
import {useVehicleSwitcherCardsContext} from './VehicleSwitcherCardsContext'

const PADDING_DELAY = isAndroid() ? 275 : 0

/** Sets the map's padding for the cards, and moves the camera to the vehicle when the cards become the top
 * sheet. */
export function useCardsMapView() {
  const sheet = useVehicleSwitcherCardsBottomSheetContext()
  const {isOnTop} = sheet
  const columns = useAvailableLayoutColumns()
  const covered = useCoveredMap()
  const padding = useDerivedValue(() => cardsMapPadding(covered.get()))
  useMapPadding({
    animatedTopMapPadding: useDerivedValue(() => padding.get().top),
    animatedBottomMapPadding: useDerivedValue(() => padding.get().bottom),
    animatedLeftMapPadding: useDerivedValue(() => padding.get().left),
    isOnTop: sheet.isOnTop,
  })

  const animatedShouldAim = useSheetView({
    sheet,
    animatedCover: useDerivedValue(() => ({
      isResting: !sheet.animatedIsSnapping.get() && hasSettledPadding(covered.get()),
      // With two columns, the cards are below the map or beside it.
      shape: columns === 2 ? covered.get().position : 0,
    })),
    wantedTarget: 'vehicle',
    hasNewShape: hasAnotherShape,
    aim: useAim(),
  })
  useAnimatedReaction(
    () => isOnTop.get(),
    (isInFront, wasInFront) => {
      if (isInFront && !wasInFront) animatedShouldAim.set(true)
    },
  )
}

/** A single vehicle is in the middle of any shape. */
const hasAnotherShape = (target: CameraTarget, {shape}: SheetCover, before: SheetCover) => {
  'worklet'
  return target === 'vehicles' && shape !== before.shape
}

function useCoveredMap() {
  const {animatedCamera} = useVehiclesMapViewContext()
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
    target: animatedCamera.get().target,
    columns,
    screenTopOffset,
    bottomInset,
    columnWidth,
  }))
}

function useAim() {
  const {getState} = useStore<RootState>()
  const {getCurrentVehicleId} = useVehicleSwitcherCardsContext()
  const followAfterPadding = useFollowAfterPadding(PADDING_DELAY)
  const showSea = useSeaView()
  return (target: CameraTarget) => {
    const vehicle = getVehicleByVehicleId(getState(), {vehicleId: getCurrentVehicleId()})
    if (!vehicle?.coordinate) return showSea()
    followAfterPadding(target)
  }
}
