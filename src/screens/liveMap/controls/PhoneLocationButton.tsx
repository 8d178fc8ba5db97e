import {useEffect} from 'react'
import {useAnimatedReaction} from 'react-native-reanimated'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import {useSharedState} from '@/components/Motion/useSharedState'
import {chosenState} from '@/components/Pressable/chosenState'
import {ScreenReaderAnnouncement} from '@/components/Text/ScreenReaderAnnouncement'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {Icon} from '@/icons/Icon'
import {getDeviceKindName} from '@/platform/device/deviceKindName'
import {isAndroid} from '@/platform/device/operatingSystem'
import {showAlert} from '@/platform/dialogs/dialogs'
import {location} from '@/platform/location/location'
import {Logger} from '@/platform/logger/Logger'
import {useTheme} from '@/themes/useTheme'

import {useOnceCardsRest} from '../camera/useOnceCardsRest'
import {useShowPhone} from '../camera/useShowPhone'
import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {MapButton} from './MapButton'

const PURPLE = '#9230d9'

/** Shows the phone and the vehicle on the map. The phone may have to find its position first. */
export function PhoneLocationButton() {
  const theme = useTheme()
  const {animatedIsPhoneAwaited, animatedShowDeviceLocation} = useVehiclesMapViewContext()
  const isAwaited = useSharedState(animatedIsPhoneAwaited)
  const isShown = useSharedState(animatedShowDeviceLocation)
  const show = usePhoneFinder()
  useHideWhenMapFollows()
  return (
    <>
      <MapButton
        aria-label="Show my location"
        aria-busy={isAwaited}
        {...chosenState(isShown)}
        onPress={show}
        style={isShown && {borderWidth: 2, borderColor: PURPLE}}
      >
        {isAwaited ? (
          <ActivityIndicator color={theme['text/body-2']} />
        ) : (
          <Icon
            name="phoneLocation"
            size={28}
            color={isShown ? PURPLE : theme['icon/map-alerts']}
          />
        )}
      </MapButton>
      <ScreenReaderAnnouncement>
        {isAwaited ? 'Looking for your location' : undefined}
      </ScreenReaderAnnouncement>
    </>
  )
}

function usePhoneFinder() {
  const showPhone = useShowPhone()
  const {snapToIndex} = useVehicleSwitcherCardsBottomSheetContext()
  const areSheetsBesideMap = useAvailableLayoutColumns() === 2
  const onceCardsRest = useOnceCardsRest()
  return () => {
    if (isAndroid() || !areSheetsBesideMap) snapToIndex(0)
    onceCardsRest(() => void showPhone().catch(showFailure).catch(Logger.error))
  }
}

async function showFailure() {
  // If the permission is missing, the user has already seen an alert.
  const isAllowed = (await location.readPermission()).status === 'granted'
  if (isAllowed && (await location.isEnabled())) {
    showAlert('Oops', `Your ${getDeviceKindName()} could not find out where it is.`)
  }
}

function useHideWhenMapFollows() {
  const {animatedCamera, animatedShowDeviceLocation} = useVehiclesMapViewContext()
  useAnimatedReaction(
    () => animatedCamera.get().state !== 'free',
    isFollowing => {
      if (isFollowing) animatedShowDeviceLocation.set(false)
    },
  )
  // A sheet other than the cards has opened.
  useEffect(() => () => animatedShowDeviceLocation.set(false), [animatedShowDeviceLocation])
}
