import {StyleSheet, View} from 'react-native'

import {trimCountry} from '@/components/Address/trimCountry'
import {UpdatableAddress} from '@/components/Address/UpdatableAddress'
import {SkeletonView} from '@/components/Loading/SkeletonView'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {LINE_MARGIN} from '@/components/Pressable/lineMargin'
import {Text} from '@/components/Text/Text'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {sign} from '@/platform/accessibility/sign'
import type {TripPlace} from '@/state/trips/tripFacts'
import {useTheme} from '@/themes/useTheme'

import {useAddressCard} from '../markers/useAddressCard'
import {useSheetTripId, useSheetVehicleId} from '../selection'
import {useLatestReport} from './tripOfSheet'

interface TripAddressProps {
  /** The title of the address card that a press opens. */
  title: string
  place: TripPlace
  hitSlop?: number
}

/** The address where a trip began or ended. */
export function TripAddress({
  hitSlop = LINE_MARGIN,
  place: {address, coordinate, heading},
  title,
}: TripAddressProps) {
  const theme = useTheme()
  if (!coordinate) {
    // The device may not have known its position then.
    if (address) return <Text numberOfLines={1}>{trimCountry(address)}</Text>
    return (
      <View aria-busy {...sign('Loading the address')} style={styles.skeleton}>
        <SkeletonView style={{height: 14}} />
      </View>
    )
  }
  const text = address ? trimCountry(address) : `${coordinate.latitude}, ${coordinate.longitude}`
  return (
    <BorderlessButton
      hitSlop={hitSlop}
      onPress={() =>
        ThrottleNavigation.showOverlay(
          screen('AddressBottomCardSheetOverlay', {title, address, ...coordinate, heading}),
        )
      }
    >
      <Text numberOfLines={1} style={{color: theme['text/link']}}>
        {text}
      </Text>
    </BorderlessButton>
  )
}

/** The current address of a vehicle that is still driving. */
export function DrivingAddress() {
  const vehicleId = useSheetVehicleId()
  const tripId = useSheetTripId()
  const {coordinate} = useLatestReport()
  const showAddress = useAddressCard()
  if (!vehicleId || !tripId) return null
  return (
    <UpdatableAddress
      {...coordinate}
      cacheKey={`trips-${vehicleId}-${tripId}`}
      variant="button"
      numberOfLines={1}
      onPress={() => showAddress(vehicleId)}
    />
  )
}

const styles = StyleSheet.create({skeleton: {height: 21, justifyContent: 'center'}})
