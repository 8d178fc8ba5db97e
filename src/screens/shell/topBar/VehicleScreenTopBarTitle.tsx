import {StyleSheet} from 'react-native'
import Animated, {useAnimatedStyle, useDerivedValue} from 'react-native-reanimated'

import {collapsedOpacity} from '@/components/Motion/collapsedOpacity'
import {useSharedState} from '@/components/Motion/useSharedState'
import {Text} from '@/components/Text/Text'
import {outOfReach} from '@/platform/accessibility/outOfReach'
import {isIOS} from '@/platform/device/operatingSystem'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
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
  const opacity = useDerivedValue(() => collapsedOpacity(translateY?.get() ?? 0, headerDiff))
  const fade = useAnimatedStyle(() => ({opacity: opacity.get()}))
  const isSeen = useSharedState(useDerivedValue(() => opacity.get() > 0))
  return (
    <Animated.View {...(!isSeen && outOfReach)} style={[styles.title, fade]}>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  title: {height: '100%', justifyContent: 'center'},
  name: {
    fontSize: 18,
    fontFamily: fonts.helveticaNowBold,
    textAlign: isIOS() ? 'center' : 'left',
  },
})
