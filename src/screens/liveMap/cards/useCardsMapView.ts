/*
 * Gathers what the cards cover of the map into one derived value and works out the map's padding
 * from it. The same value tells useSheetView whether the cards have come to rest and which shape
 * they leave to the map. Each time the cards become the top sheet, a reaction writes the reason
 * for a camera movement into the shared value that useSheetView returns.
 */
import {useAnimatedReaction, useDerivedValue} from 'react-native-reanimated'

import {useBottomSheetStack} from '@/components/Sheet/bottomSheetStack'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {isAndroid} from '@/platform/device/operatingSystem'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

import {useSheetView} from '../camera/useSheetView'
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
  // Computed once for all sides. The three values below only pick their side, so they come from
  // the same state of the sheet.
  const padding = useDerivedValue(() => cardsMapPadding(covered.get()))
  useMapPadding({
    animatedTopMapPadding: useDerivedValue(() => padding.get().top),
    animatedBottomMapPadding: useDerivedValue(() => padding.get().bottom),
    animatedLeftMapPadding: useDerivedValue(() => padding.get().left),
    isOnTop: sheet.isOnTop,
  })

  // The cover rests only when the sheet has stopped snapping and the padding has settled too. In
  // any layout but the one with two columns the shape stays 0, so there a new height of the cards
  // is no new shape.
  const animatedReason = useSheetView({
    sheet,
    animatedCover: useDerivedValue(() => ({
      isResting: !sheet.animatedIsSnapping.get() && hasSettledPadding(covered.get()),
      // With two columns, the cards are below the map or beside it.
      shape: columns === 2 ? covered.get().position : 0,
    })),
    wantedTarget: 'vehicle',
    paddingDelay: PADDING_DELAY,
  })
  useAnimatedReaction(
    () => isOnTop.get(),
    (isInFront, wasInFront) => {
      // Only the step to the top counts. On the first run wasInFront is null, so cards that are
      // already on top then give the reason as well.
      if (isInFront && !wasInFront) animatedReason.set('sheetOpened')
    },
  )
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
  // Shared values are read inside the worklet, so a change in one of them updates the result,
  // while columns and insets come from the last render. As long as it is unknown whether the sheet
  // is being presented, it counts as moving.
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
