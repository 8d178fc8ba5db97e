import {useEffect} from 'react'
import {useAnimatedReaction, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {useBottomSheetStack} from '@/components/Sheet/bottomSheetStack'
import {CLOSED} from '@/components/Sheet/snapping'
import {
  type NewlySelectedVehicle,
  publishSheetTransitions,
} from '@/navigation/vehicleSwitcher/newlySelectedVehicle'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'
import {useSelectOnMap} from '@/state/selectOnMap'

import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useMapVehicleId} from '../selection'
import {useTripDetailsSheet, useTripTimelineSheet} from '../trips/tripSheets'
import {useSingleVehicleBottomSheetContext} from './singleVehicleSheet'

/** Updates the sheets of the live map when another vehicle is selected elsewhere. */
export function useBottomSheetTransitionForNewlySelectedVehicle() {
  const {strip} = useVehicleSwitcherCardsContext()
  const cardsSheet = useVehicleSwitcherCardsBottomSheetContext()
  const tripsSheet = useTripTimelineSheet()
  const {getAnimatedStackRef} = useBottomSheetStack()
  const {setProps} = useGlobalNavigationPropsActions()
  const selectOnMap = useSelectOnMap()
  const selectedVehicleId = useMapVehicleId()
  const reset = useResetBottomSheets()

  const followInPlace = useLatestCallback(({vehicleId, index}: NewlySelectedVehicle) => {
    if (!vehicleId || index === undefined) return
    switch (getAnimatedStackRef().current.at(-1)) {
      case cardsSheet.name:
        selectOnMap({vehicleId})
        strip.current?.scrollToIndex(index, cardsSheet.isOnTop.get())
        break
      case tripsSheet.name:
        strip.current?.scrollToIndex(index, false)
        // Only its index may have changed, and the user keeps the trip that he is looking at.
        if (vehicleId === selectedVehicleId) break
        selectOnMap({vehicleId})
        setProps(tripsSheet.name, {vehicleId})
        break
      default:
        reset({vehicleId, index})
    }
  })
  useEffect(
    () =>
      publishSheetTransitions({
        transitionBottomSheetToSamePointForNewlySelectedVehicle: followInPlace,
        resetBottomSheetsToVehicleForNewlySelectedVehicle: reset,
      }),
    [followInPlace, reset],
  )
}

/** Closes all sheets and shows the cards. */
function useResetBottomSheets() {
  const {strip} = useVehicleSwitcherCardsContext()
  const cardsSheet = useVehicleSwitcherCardsBottomSheetContext()
  const sheets = [
    cardsSheet,
    useSingleVehicleBottomSheetContext(),
    useTripTimelineSheet(),
    useTripDetailsSheet(),
  ].map(({animatedIndex}) => animatedIndex)
  const selectOnMap = useSelectOnMap()
  const animatedNextVehicleId = useSharedValue<string | null>(null)

  const begin = useLatestCallback((vehicleId: string) => {
    selectOnMap({vehicleId})
    cardsSheet.present()
  })
  useAnimatedReaction(
    () => (sheets.every(index => index.get() === CLOSED) ? animatedNextVehicleId.get() : null),
    vehicleId => {
      if (vehicleId === null) return
      animatedNextVehicleId.set(null)
      scheduleOnRN(begin, vehicleId)
    },
  )

  return useLatestCallback(({vehicleId, index}: NewlySelectedVehicle) => {
    if (!vehicleId || index === undefined) return
    animatedNextVehicleId.set(vehicleId)
    strip.current?.scrollToIndex(index, false)
    cardsSheet.dismissAll()
  })
}
