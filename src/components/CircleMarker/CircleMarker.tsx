import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'

import {Marker} from '@/components/Map/Marker'
import type {MarkerProps} from '@/components/Map/map.types'
import {useTheme} from '@/themes/useTheme'

import {CIRCLE_MARKER_DEFAULT_SIZE} from './size'

interface CircleMarkerProps extends MarkerProps {
  /** The diameter in points. */
  size?: number
  /** Drawn in the middle of the disc. */
  icon?: ReactNode
  /** The style of the disc. */
  style?: StyleProp<ViewStyle>
}

/** A round point on the map. */
export function CircleMarker({
  children,
  icon,
  size = CIRCLE_MARKER_DEFAULT_SIZE,
  style,
  ...props
}: CircleMarkerProps) {
  const theme = useTheme()
  return (
    <Marker {...props}>
      <View style={styles.room}>
        <View
          style={[
            styles.disc,
            {
              width: size,
              height: size,
              borderRadius: size / 2,
              backgroundColor: theme['generic/blue'],
              shadowColor: theme['generic/black'],
            },
            style,
          ]}
        >
          {icon}
        </View>
      </View>
      {children}
    </Marker>
  )
}

const styles = StyleSheet.create({
  // Room for the shadow: phones clip what leaves the marker.
  room: {padding: 5},
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    shadowOffset: {width: 0, height: 1},
    shadowOpacity: 0.15,
    shadowRadius: 2,
    elevation: 12,
  },
})
