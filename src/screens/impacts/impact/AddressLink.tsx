import {useRef} from 'react'
import type {ViewInstance} from 'react-native'

import {trimCountry} from '@/components/Address/trimCountry'
import {useShowMapAppsActionSheetCallback} from '@/components/MapApplications/useShowMapAppsActionSheetCallback'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {LINE_MARGIN} from '@/components/Pressable/lineMargin'
import {Text} from '@/components/Text/Text'
import type {Coordinate} from '@/state/vehicles/vehicle'
import {useTheme} from '@/themes/useTheme'

interface AddressLinkProps {
  address: string | undefined
  place: Coordinate
}

/** Opens the place in a map application, or copies its address. */
export function AddressLink({address, place: {latitude, longitude}}: AddressLinkProps) {
  const color = useTheme()['text/interactive']
  const anchor = useRef<ViewInstance>(null)
  const showMapApplications = useShowMapAppsActionSheetCallback({
    latitude,
    longitude,
    address,
    anchor,
  })
  return (
    <BorderlessButton ref={anchor} hitSlop={LINE_MARGIN} onPress={showMapApplications}>
      <Text numberOfLines={2} style={{color, fontSize: 15}}>
        {trimCountry(address) || 'Show on Map'}
      </Text>
    </BorderlessButton>
  )
}
