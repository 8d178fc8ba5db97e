import {clamp} from 'es-toolkit'
import {StyleSheet, View} from 'react-native'
import {useDerivedValue} from 'react-native-reanimated'
import Svg, {Path} from 'react-native-svg'

import {
  CIRCLE_MARKER_BORDER_WIDTH,
  CIRCLE_MARKER_DEFAULT_SIZE,
} from '@/components/CircleMarker/size'
import {Circle} from '@/components/Map/Circle'
import {Marker} from '@/components/Map/Marker'
import {ACTIVE_VEHICLE_MARKER_ZINDEX} from '@/components/VehicleMarker/zIndex'
import {useTheme} from '@/themes/useTheme'

import {usePhoneLocation} from './usePhoneLocation'

const PURPLE = '#7f02d9'
const BEAM_SIZE = 72

/** Shows the phone's position with its accuracy, and the direction in which the phone points. */
export function PhoneLocationMarker() {
  const {position, isExact, hasHeading, animatedHeading} = usePhoneLocation()
  const animatedProps = useDerivedValue(() => ({rotation: animatedHeading.get()}))
  if (!position) return null
  return (
    <>
      {position.accuracy !== null && (
        <Circle
          center={position}
          radius={clamp(position.accuracy, 5, 1000)}
          fillColor={`${PURPLE}33`}
          strokeColor="transparent"
          zIndex={ACTIVE_VEHICLE_MARKER_ZINDEX + 1}
        />
      )}
      {isExact && (
        <Marker
          accessibilityLabel="Your position"
          coordinate={position}
          animatedProps={animatedProps}
          zIndex={ACTIVE_VEHICLE_MARKER_ZINDEX + 2}
        >
          <View style={styles.marker}>
            {hasHeading && <Beam />}
            <Dot />
          </View>
        </Marker>
      )}
    </>
  )
}

const Dot = () => <View style={[styles.dot, {borderColor: useTheme()['generic/white']}]} />

const Beam = () => (
  <View style={StyleSheet.absoluteFill}>
    <Svg width={BEAM_SIZE} height={BEAM_SIZE} viewBox="-36 -36 72 72">
      <Path d="M0 0L-19 -30.5A36 36 0 0 1 19 -30.5z" fill={PURPLE} fillOpacity={0.35} />
    </Svg>
  </View>
)

const styles = StyleSheet.create({
  marker: {width: BEAM_SIZE, height: BEAM_SIZE, alignItems: 'center', justifyContent: 'center'},
  dot: {
    width: CIRCLE_MARKER_DEFAULT_SIZE,
    height: CIRCLE_MARKER_DEFAULT_SIZE,
    borderRadius: CIRCLE_MARKER_DEFAULT_SIZE / 2,
    borderWidth: CIRCLE_MARKER_BORDER_WIDTH,
    backgroundColor: PURPLE,
  },
})
