import {useStore} from 'react-redux'

import {isIOS} from '@/platform/device/operatingSystem'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import type {RootState} from '@/state/rootReducer'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'

import {useFollowWithCards} from '../camera/useFollowWithCards'
import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useAddressCard} from './useAddressCard'

/** In milliseconds. On Android, the sheet only moves smoothly once the strip of cards in it has settled. */
const SHEET_DELAY = isIOS() ? 0 : 250

/** Handles a press on a vehicle on the map: the active one opens its address, any other becomes active. */
export function useVehiclePress() {
  const {getState} = useStore<RootState>()
  const {getCurrentVehicleId, strip} = useVehicleSwitcherCardsContext()
  const {expand, isOnTop, snapPoints} = useVehicleSwitcherCardsBottomSheetContext()
  const showAddress = useAddressCard()
  const followWithCards = useFollowWithCards()

  return useLatestCallback((vehicleId: string) => {
    if (vehicleId === getCurrentVehicleId()) {
      showAddress(vehicleId)
      followWithCards('vehicle', isOnTop.get() ? snapPoints.get().length - 1 : null)
      return
    }
    const index = getSortedVehicleIdsList(getState()).indexOf(vehicleId)
    strip.current?.scrollToIndex(index, false)
    setTimeout(expand, SHEET_DELAY)
  })
}
