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

/** For every vehicle with a new device, the steps until its first drive, shown over the map. */
export function NewDeviceOnboardingCards() {
  useCardsKeptUp()
  const vehicles = useSelector(selectNewDevices, isEqual)
  return vehicles.map(vehicle => <NewDeviceOnboardingCard key={vehicle.vehicleId} {...vehicle} />)
}

/** The vehicles with a new device that is being installed, and the indexes of their cards. */
const selectNewDevices = (state: RootState) =>
  getSortedVehiclesList(state).flatMap(({id, imei, deviceIsProvisioning}, index) =>
    imei && deviceIsProvisioning ? [{vehicleId: id, index}] : [],
  )

/** The steps are placed above the vehicle's name, so the cards must not be lowered. */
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
