/*
 * Lets code outside the live map switch its vehicle, by publishing two functions while the hook is
 * mounted. One keeps the open sheet and changes the vehicle in place; the other closes everything
 * and starts again with the cards. The first turns into the second when neither the cards nor the
 * timeline of trips is on top. A reset leaves the vehicle's id in a shared value, where it waits
 * until all sheets are closed, and only then selects the vehicle and presents the cards.
 */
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
import {useSelectOnMap} from '@/state/selectOnMap'

import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useTripDetailsSheet, useTripTimelineSheet} from '../trips/tripSheets'
import {useSingleVehicleBottomSheetContext} from './singleVehicleSheet'
import {useSelectVehicle} from './useSelectVehicle'

/** Updates the sheets of the live map when another vehicle is selected elsewhere. */
export function useBottomSheetTransitionForNewlySelectedVehicle() {
  const {strip} = useVehicleSwitcherCardsContext()
  const cardsSheet = useVehicleSwitcherCardsBottomSheetContext()
  const tripsSheet = useTripTimelineSheet()
  const {getAnimatedStackRef} = useBottomSheetStack()
  const selectVehicle = useSelectVehicle()
  const reset = useResetBottomSheets()

  const followInPlace = useLatestCallback(({vehicleId, index}: NewlySelectedVehicle) => {
    // The index is compared with undefined because 0 is a valid one, the first card.
    if (!vehicleId || index === undefined) return
    // Read at the time of the call, so it is the present stack and not that of the last render.
    const top = getAnimatedStackRef().current.at(-1)
    if (top !== cardsSheet.name && top !== tripsSheet.name) return reset({vehicleId, index})
    selectVehicle(vehicleId)
    strip.current?.scrollToIndex(index, top === cardsSheet.name)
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
  // Watches the id as well as the sheets. If all of them are closed already, no index changes, and
  // the new id alone has to set this off.
  useAnimatedReaction(
    () => (sheets.every(index => index.get() === CLOSED) ? animatedNextVehicleId.get() : null),
    vehicleId => {
      if (vehicleId === null) return
      // Cleared before `begin` is scheduled, so one request opens the cards only once.
      animatedNextVehicleId.set(null)
      scheduleOnRN(begin, vehicleId)
    },
  )

  return useLatestCallback(({vehicleId, index}: NewlySelectedVehicle) => {
    if (!vehicleId || index === undefined) return
    // Set before the sheets are dismissed, so the id is there when the last one closes. Another
    // request before that replaces it, and only the latest vehicle is shown.
    animatedNextVehicleId.set(vehicleId)
    strip.current?.scrollToIndex(index, false)
    cardsSheet.dismissAll()
  })
}
