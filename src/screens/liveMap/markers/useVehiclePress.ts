import {useDerivedValue} from 'react-native-reanimated'
import {useStore} from 'react-redux'

import {isIOS} from '@/platform/device/operatingSystem'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import type {RootState} from '@/state/rootReducer'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'

import {useBoundAndSnap} from '../camera/useBoundAndSnap'
import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {useAddressCard} from './useAddressCard'

/** In milliseconds. On Android, the sheet only moves smoothly once the strip of cards in it has settled. */
const SHEET_DELAY = isIOS() ? 0 : 250

/** Handles a press on a vehicle on the map: the active one opens its address, any other becomes active. */
export function useVehiclePress() {
  const {getState} = useStore<RootState>()
  const {getCurrentVehicleId, strip} = useVehicleSwitcherCardsContext()
  const {expand: openCards} = useVehicleSwitcherCardsBottomSheetContext()
  const lookAtActive = useLookAtActiveVehicle(openCards)

  return useLatestCallback((vehicleId: string) => {
    if (vehicleId === getCurrentVehicleId()) return lookAtActive(vehicleId)
    const index = getSortedVehicleIdsList(getState()).indexOf(vehicleId)
    strip.current?.scrollToIndex(index, false)
    setTimeout(openCards, SHEET_DELAY)
  })
}

function useLookAtActiveVehicle(openCards: () => void) {
  const showAddress = useAddressCard()
  const sheet = useVehicleSwitcherCardsBottomSheetContext()
  const {isOnTop} = sheet
  const boundAndSnap = useBoundAndSnap({
    bound: useVehiclesMapViewContext().boundToVehicle,
    snap: openCards,
    sheet,
    animatedShouldOnlyBound: useDerivedValue(() => !isOnTop.get()),
  })
  return (vehicleId: string) => {
    showAddress(vehicleId)
    boundAndSnap()
  }
}
