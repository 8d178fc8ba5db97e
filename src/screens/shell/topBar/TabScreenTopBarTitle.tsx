import {StyleSheet, View} from 'react-native'

import {createLaterCode} from '@/components/LaterCode/createLaterCode'
import {Wordmark} from '@/images/Wordmark'
import {selectIsSignedIn} from '@/state/authorization/selectors'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

const useTripsTitle = createLaterCode(() => import('./TripsTitle'))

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
  const {code: trips} = useTripsTitle(useSelector(selectIsSignedIn))
  return (
    <View style={styles.bar}>
      <View style={[styles.cell, LeftButton && styles.withButton]}>
        {LeftButton && onLeftButtonPress && <LeftButton onPress={onLeftButtonPress} />}
      </View>
      {shouldRenderVehicleTitle && vehicleId && trips ? (
        <trips.TripsTitle vehicleId={vehicleId} />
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
