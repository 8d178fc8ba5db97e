import {StyleSheet, View} from 'react-native'

import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

import {PIN_WIDTH} from './markerLayout'

/** The pin of the active marker. Its shadow is part of the drawing, because phones only draw shadows of
 * rectangles. */
export function Pin() {
  const theme = useTheme()
  const shadow = theme['generic/black']
  return (
    <>
      <View style={styles.shadow}>
        <Icon name="vehiclePinOutline" size={PIN_WIDTH} color={`${shadow}0f`} lineWidth={5} />
      </View>
      <View style={styles.shadow}>
        <Icon name="vehiclePinOutline" size={PIN_WIDTH} color={`${shadow}1a`} lineWidth={2.5} />
      </View>
      <View style={styles.body}>
        <Icon name="vehiclePin" size={PIN_WIDTH} color={theme['generic/light-dark']} />
      </View>
      <View style={styles.body}>
        <Icon
          name="vehiclePinOutline"
          size={PIN_WIDTH}
          color={theme.deviceStatusBarBorder}
          lineWidth={StyleSheet.hairlineWidth}
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  body: {position: 'absolute', top: 0, left: 0},
  shadow: {position: 'absolute', top: 1, left: 0},
})
