import {isEqual} from 'es-toolkit'
import {StyleSheet} from 'react-native'
import {useAnimatedReaction, useDerivedValue, withTiming} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {isPixelDifferenceWithinThreshold} from '@/components/Motion/pixelDifference'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getSortedVehiclesList} from '@/state/vehicles/selectors'

import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {FadingView} from '../controls/FadingView'
import {useLeadingSheet} from '../sheets/leadingSheet'
import {NewDeviceOnboardingCard} from './NewDeviceOnboardingCard'

/** For every vehicle with a new device, the steps until its first drive, shown over the map. The trips of such a
 * vehicle can be opened by choosing it while those of another one are open. */
export function NewDeviceOnboardingCards() {
  useCardsKeptUp()
  const vehicles = useSelector(selectNewDevices, isEqual)
  const leadingSheet = useLeadingSheet()
  const opacity = useDerivedValue<number>(() => withTiming(leadingSheet.get().isOfTrips ? 0 : 1))
  return (
    <FadingView animatedOpacity={opacity} style={styles.cards}>
      {vehicles.map(vehicle => (
        <NewDeviceOnboardingCard key={vehicle.vehicleId} {...vehicle} />
      ))}
    </FadingView>
  )
}

/** The vehicles with a new device that is being installed, and the indexes of their cards. */
const selectNewDevices = (state: RootState) =>
  getSortedVehiclesList(state).flatMap(({id, imei, deviceIsProvisioning}, index) =>
    imei && deviceIsProvisioning ? [{vehicleId: id, index}] : [],
  )

/** The steps are placed above the vehicle's name, so the cards must not be lowered. */
function useCardsKeptUp() {
  const {animatedCurrentIndex, animatedSortedVehiclesList} = useVehicleSwitcherCardsContext()
  const {animatedSnapPosition, expand, snapPoints} = useVehicleSwitcherCardsBottomSheetContext()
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

// Above the sheet of the vehicle cards.
const styles = StyleSheet.create({cards: {...StyleSheet.absoluteFill, zIndex: 2}})
