import {useEffect} from 'react'
import {useAnimatedReaction} from 'react-native-reanimated'

import {useSharedState} from '@/components/Motion/useSharedState'
import {chosenState} from '@/components/Pressable/chosenState'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {Icon} from '@/icons/Icon'
import {isAndroid} from '@/platform/device/operatingSystem'
import {useTheme} from '@/themes/useTheme'

import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useOnceAtRest} from '../map/useOnceAtRest'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {MapButton} from './MapButton'

const PURPLE = '#9230d9'

/** Shows where the phone is, and the vehicle with it. */
export function PhoneLocationButton() {
  const theme = useTheme()
  const {animatedShowDeviceLocation} = useVehiclesMapViewContext()
  const isShown = useSharedState(animatedShowDeviceLocation)
  const show = usePhoneFinder()
  useHideWhenMapFollows()
  return (
    <MapButton
      aria-label="Show my location"
      {...chosenState(isShown)}
      onPress={show}
      style={isShown && {borderWidth: 2, borderColor: PURPLE}}
    >
      <Icon name="phoneLocation" size={28} color={isShown ? PURPLE : theme['icon/map-alerts']} />
    </MapButton>
  )
}

function usePhoneFinder() {
  const {boundToDeviceAndVehicle} = useVehiclesMapViewContext()
  const sheet = useVehicleSwitcherCardsBottomSheetContext()
  const areSheetsBesideMap = useAvailableLayoutColumns() === 2

  const boundAtRest = useOnceAtRest(sheet, () => {
    // A user who keeps the phone's position to himself has been told what is missing.
    boundToDeviceAndVehicle().catch(() => {})
  })
  return () => {
    if (isAndroid() || !areSheetsBesideMap) sheet.getBottomSheetRef().current?.snapToIndex(0)
    boundAtRest()
  }
}

function useHideWhenMapFollows() {
  const {animatedMapBoundData, animatedShowDeviceLocation} = useVehiclesMapViewContext()
  useAnimatedReaction(
    () => animatedMapBoundData.get().mode !== 'none',
    isFollowing => {
      if (isFollowing) animatedShowDeviceLocation.set(false)
    },
  )
  // Another sheet than that of the cards has come up.
  useEffect(() => () => animatedShowDeviceLocation.set(false), [animatedShowDeviceLocation])
}
