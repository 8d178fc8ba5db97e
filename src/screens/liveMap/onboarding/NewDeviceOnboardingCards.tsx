import {isEqual} from 'es-toolkit'
import {useAnimatedReaction} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {useSelector} from 'react-redux'

import {isPixelDifferenceWithinThreshold} from '@/components/Motion/pixelDifference'
import type {RootState} from '@/state/rootReducer'
import {getSortedVehiclesList} from '@/state/vehicles/selectors'

import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {NewDeviceOnboardingCard} from './NewDeviceOnboardingCard'

/** Over the map stands, for every vehicle with a new device, what is to be done until its first drive. */
export function NewDeviceOnboardingCards() {
  useCardsKeptUp()
  const vehicles = useSelector(selectNewDevices, isEqual)
  return vehicles.map(vehicle => <NewDeviceOnboardingCard key={vehicle.vehicleId} {...vehicle} />)
}

/** The vehicles that are being provided with a device, and the places of their cards in the strip. */
const selectNewDevices = (state: RootState) =>
  getSortedVehiclesList(state).flatMap(({id, imei, deviceIsProvisioning}, index) =>
    imei && deviceIsProvisioning ? [{vehicleId: id, index}] : [],
  )

/** What is to be done stands on the name of the vehicle, so that must not sink. */
function useCardsKeptUp() {
  const {animatedCurrentIndex, animatedSortedVehiclesList} = useVehicleSwitcherCardsContext()
  const {animatedSnapPosition, getBottomSheetRef, snapPoints} =
    useVehicleSwitcherCardsBottomSheetContext()
  const expand = () => getBottomSheetRef().current?.expand()
  useAnimatedReaction(
    () => {
      const vehicle = animatedSortedVehiclesList.get()[animatedCurrentIndex.get()]
      const [collapsed = 0] = snapPoints.get()
      return (
        vehicle?.deviceIsProvisioning === true &&
        isPixelDifferenceWithinThreshold(animatedSnapPosition.get(), collapsed)
      )
    },
    (hasSunk, before) => {
      if (hasSunk && !before) scheduleOnRN(expand)
    },
  )
}
