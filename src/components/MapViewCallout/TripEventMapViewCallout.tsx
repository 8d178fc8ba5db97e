import type {ReactNode} from 'react'
import {View} from 'react-native'

import {CalloutPressable} from '@/components/Map/CalloutPressable'
import {Text} from '@/components/Text/Text'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {isIOS} from '@/platform/device/operatingSystem'
import {useTheme} from '@/themes/useTheme'

import {MapViewCallout, type MapViewCalloutProps, MapViewCalloutTitleText} from './MapViewCallout'

interface TripEventMapViewCalloutProps extends MapViewCalloutProps {
  title: string
  /** The formatted time. */
  timestamp?: ReactNode
  latitude: number
  longitude: number
  heading?: number
  /** The key under which the address of the place is kept. */
  cacheKey?: string
}

/** The callout of a trip event, with a link to the address of the place. The children are further details. */
export function TripEventMapViewCallout({
  title,
  timestamp,
  latitude,
  longitude,
  heading,
  cacheKey,
  children,
  ...props
}: TripEventMapViewCalloutProps) {
  const theme = useTheme()
  const showAddress = () =>
    ThrottleNavigation.showOverlay(
      screen('UpdatableAddressBottomCardSheetOverlay', {
        title,
        latitude,
        longitude,
        heading,
        cacheKey,
        updateFrequency: Number.POSITIVE_INFINITY,
      }),
    )
  return (
    <MapViewCallout {...props} onPress={isIOS() ? undefined : showAddress}>
      <MapViewCalloutTitleText style={{marginBottom: 2}}>{title}</MapViewCalloutTitleText>
      {children}
      <View style={{marginTop: 2, marginBottom: 8}}>
        <CalloutPressable onPress={showAddress}>
          <Text style={{fontSize: 12, color: theme['text/interactive']}}>Location ›</Text>
        </CalloutPressable>
      </View>
      <Text style={{fontSize: 12, color: theme['text/body-2']}}>{timestamp}</Text>
    </MapViewCallout>
  )
}
