import {StyleSheet, View} from 'react-native'

import {Wordmark} from '@/images/Wordmark'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useTheme} from '@/themes/useTheme'

import {TripsTitle} from './TripsTitle'

/** The content of the vehicles screen's top bar. */
export function TabScreenTopBarTitle() {
  const theme = useTheme()
  const {
    leftButtonComponent: LeftButton,
    onLeftButtonPress,
    rightButtonComponent: RightButton,
    onRightButtonPress,
    shouldRenderVehicleTitle,
    vehicleId,
  } = useGlobalNavigationProps('TabScreenTopBarTitle')
  return (
    <View style={styles.bar}>
      <View style={[styles.cell, LeftButton && styles.withButton]}>
        {LeftButton && onLeftButtonPress && <LeftButton onPress={onLeftButtonPress} />}
      </View>
      {shouldRenderVehicleTitle && vehicleId ? (
        <TripsTitle vehicleId={vehicleId} />
      ) : (
        <View style={[styles.cell, styles.middle]}>
          <Wordmark color={theme['generic/white']} />
        </View>
      )}
      <View style={[styles.cell, RightButton && styles.withButton, styles.right]}>
        {RightButton && onRightButtonPress && <RightButton onPress={onRightButtonPress} />}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {flex: 1, flexDirection: 'row', alignItems: 'center'},
  cell: {flex: 1, alignItems: 'flex-start'},
  // A long name must not cover it.
  withButton: {minWidth: 40},
  middle: {alignItems: 'center'},
  right: {alignItems: 'flex-end'},
})
