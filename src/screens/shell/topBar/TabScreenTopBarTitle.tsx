import type {ComponentType} from 'react'
import {StyleSheet, View} from 'react-native'

import {Wordmark} from '@/images/Wordmark'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useTheme} from '@/themes/useTheme'

import {TripsTitle} from './TripsTitle'

type Button = ComponentType<{onPress: () => void}>

interface Props {
  leftButtonComponent?: Button
  onLeftButtonPress?: () => void
  rightButtonComponent?: Button
  onRightButtonPress?: () => void
  /** Set while a trip is shown: the vehicle takes the place of the application's name. */
  shouldRenderVehicleTitle?: boolean
  vehicleId?: string
}

/** The top bar of the vehicles screen, from edge to edge. */
export function TabScreenTopBarTitle() {
  const theme = useTheme()
  const {
    leftButtonComponent: LeftButton,
    onLeftButtonPress,
    rightButtonComponent: RightButton,
    onRightButtonPress,
    shouldRenderVehicleTitle,
    vehicleId,
  } = useGlobalNavigationProps((props: Props) => props)
  return (
    <View style={styles.bar}>
      <View style={styles.cell}>
        {LeftButton && onLeftButtonPress && <LeftButton onPress={onLeftButtonPress} />}
      </View>
      {shouldRenderVehicleTitle && vehicleId ? (
        <TripsTitle vehicleId={vehicleId} />
      ) : (
        <View style={[styles.cell, styles.middle]}>
          <Wordmark color={theme['generic/white']} />
        </View>
      )}
      <View style={[styles.cell, styles.right]}>
        {RightButton && onRightButtonPress && <RightButton onPress={onRightButtonPress} />}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {flex: 1, flexDirection: 'row', alignItems: 'center'},
  cell: {flex: 1, alignItems: 'flex-start'},
  middle: {alignItems: 'center'},
  right: {alignItems: 'flex-end'},
})
