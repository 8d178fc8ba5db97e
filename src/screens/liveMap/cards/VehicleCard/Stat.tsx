/*
 * Draws one stat as a button: a square with the part's picture, a badge on its corner and the
 * label below. The part selects picture and label, while the rest of the stat is left to
 * StatBadge.
 */
import {StyleSheet, View} from 'react-native'

import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {Picture} from '@/images/Picture'
import {useTheme} from '@/themes/useTheme'

import {StatBadge} from './StatBadge'
import type {VehicleStat} from './vehicleStats'

/**
 * Needs an entry for each part a stat can have, or the lookup in Stat does not compile. Widths and
 * heights follow the proportions of the individual pictures.
 */
const parts = {
  fuel: {label: 'Fuel', picture: 'icon-source/fuel', width: 18, height: 17.69},
  battery: {label: 'Battery', picture: 'icon-source/battery', width: 19.3, height: 19.3},
  engine: {label: 'Engine', picture: 'icon-source/engine', width: 18.9, height: 15.19},
  device: {label: 'Device', picture: 'icon-source/obd', width: 19.13, height: 19.13},
} as const

interface StatProps {
  stat: VehicleStat
  onPress: () => void
}

/** The state of a part of the vehicle. The label belongs to the button, because a press beside it would open
 * the vehicle. */
export function Stat({stat, onPress}: StatProps) {
  const theme = useTheme()
  const {label, picture, width, height} = parts[stat.part]
  return (
    <RectButton
      rippleColor={theme['button/card-map-underlay-color']}
      onPress={onPress}
      style={styles.stat}
    >
      <View style={[styles.square, {backgroundColor: theme['button/card-map']}]}>
        <Picture name={theme[picture]} width={width} height={height} />
        <StatBadge stat={stat} />
      </View>
      <Text style={styles.label}>{label}</Text>
    </RectButton>
  )
}

/**
 * The stats share the width of the row equally. The margin of 5 below the square is the room into
 * which the badge hangs, so that it does not cover the label.
 */
const styles = StyleSheet.create({
  stat: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 2,
    borderRadius: 16,
    borderCurve: 'continuous',
  },
  square: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 47,
    height: 47,
    marginBottom: 5,
    borderRadius: 16,
    borderCurve: 'continuous',
  },
  label: {fontSize: 12, lineHeight: 14},
})
