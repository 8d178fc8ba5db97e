import {StyleSheet} from 'react-native'
import Animated, {useAnimatedStyle} from 'react-native-reanimated'
import {useSelector} from 'react-redux'

import {collapsedOpacity} from '@/components/Motion/collapsedOpacity'
import {Text} from '@/components/Text/Text'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {fonts} from '@/themes/fontFamilies'

/** The vehicle's name, which fades in while the page's header scrolls away. */
export function VehicleScreenTopBarTitle() {
  const vehicleId = useGlobalNavigationProps('VehicleScreenTopBarTitle', 'vehicleId')
  const headerDiff = useGlobalNavigationProps('VehicleScreenTopBarTitle', 'headerDiff')
  const translateY = useGlobalNavigationProps('VehicleScreenTopBarTitle', 'translateY')
  const name = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.displayName,
  )
  const fade = useAnimatedStyle(() => ({
    opacity: collapsedOpacity(translateY?.get() ?? 0, headerDiff),
  }))
  return (
    <Animated.View style={[styles.title, fade]}>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  title: {height: '100%', justifyContent: 'center'},
  name: {fontSize: 18, fontFamily: fonts.helveticaNowBold},
})
