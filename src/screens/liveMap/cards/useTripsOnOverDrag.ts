import {useEffect} from 'react'
import {useAnimatedReaction, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {useApplicationState} from '@/platform/appState/useApplicationState'
import {now} from '@/platform/clock/clock'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

import {useDeferredCallback} from '../sheets/useDeferredCallback'
import {useVehicleSwitcherCardsBottomSheetContext} from './cardsSheet'
import {followPull} from './pull'
import {useTripsPresenter} from './useTripsPresenter'
import {useVehicleSwitcherCardsContext} from './VehicleSwitcherCardsContext'

/** How far the cards have to be pulled up, in points. */
const THRESHOLD = 20
/** In milliseconds. A change of the layout moves the sheet too, and must not open the trips. */
const SETTLING_TIME = 2500

/** Opens the vehicle's trips when the user pulls up the cards and lets them fall back. */
export function useTripsOnOverDrag() {
  const {animatedSnapPosition, snapPoints} = useVehicleSwitcherCardsBottomSheetContext()
  const {animatedCurrentIndex, animatedSortedVehiclesList} = useVehicleSwitcherCardsContext()
  const [presentTrips, setDeadline] = useDeferredCallback(useTripsPresenter())

  const applicationState = useApplicationState()
  const window = useWindowDimensions()
  const insets = useSafeAreaInsets()
  useEffect(
    () => setDeadline(now() + SETTLING_TIME),
    [applicationState, insets, setDeadline, window],
  )

  const pull = useSharedValue<ReturnType<typeof followPull>>('none')
  useAnimatedReaction(
    () => ({
      height: animatedSnapPosition.get(),
      limit: (snapPoints.get().at(-1) ?? 0) + THRESHOLD,
    }),
    (moment, before) => {
      pull.set(followPull(pull.get(), moment, before))
      if (pull.get() !== 'over') return
      const vehicle = animatedSortedVehiclesList.get()[animatedCurrentIndex.get()]
      if (vehicle && !vehicle.deviceIsProvisioning) scheduleOnRN(presentTrips, vehicle.id)
    },
    [presentTrips],
  )
}
