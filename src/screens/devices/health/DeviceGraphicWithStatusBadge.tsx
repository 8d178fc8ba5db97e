import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'

import {easeInOut} from '@/components/Motion/easings'
import {Icon} from '@/icons/Icon'
import {DeviceFront} from '@/images/Device'
import {sign} from '@/platform/accessibility/sign'
import {useTheme} from '@/themes/useTheme'

import {DevicePicture} from '../pictures'
import {conditionColors, type DeviceCondition} from './deviceCondition'

const SIZE = 94

/** In milliseconds: the time between two rings, the duration of a ring, and the time until the first one starts
 * again. */
const STAGGER = 750
const PULSE = 3250
const ROUND = PULSE + 2 * STAGGER

const signs = {
  healthy: {label: 'Healthy', icon: 'tick', size: 18},
  unhealthy: {label: 'Lost connection', icon: 'problem', size: 16},
  notFound: {label: 'Not heard of yet', icon: 'notFound', size: 10},
} as const

/** The device with its status, and rings that spread from it. */
export function DeviceGraphicWithStatusBadge({condition}: {condition: DeviceCondition}) {
  const theme = useTheme()
  const color = theme[conditionColors[condition]]
  const white = theme['generic/white']
  const {icon, label, size} = signs[condition]
  const time = useSharedValue(0)
  useEffect(() => {
    time.set(withRepeat(withTiming(ROUND, {duration: ROUND, easing: Easing.linear}), -1))
    return () => cancelAnimation(time)
  }, [time])
  return (
    <View style={styles.picture}>
      {[2, 1, 0].map(ring => (
        <PulsatingCircle key={ring} color={color} start={ring * STAGGER} time={time} />
      ))}
      {/* Without this view, a browser draws the picture below the rings. */}
      <View>
        <DevicePicture width={SIZE}>
          <DeviceFront light={condition === 'healthy' ? color : undefined} />
        </DevicePicture>
      </View>
      <View {...sign(label)} style={[styles.badge, {backgroundColor: white}]}>
        <View style={[styles.sign, {backgroundColor: color}]}>
          <Icon name={icon} size={size} color={white} />
        </View>
      </View>
    </View>
  )
}

interface PulsatingCircleProps {
  color: string
  /** When the ring starts in each round. */
  start: number
  time: SharedValue<number>
}

function PulsatingCircle({color, start, time}: PulsatingCircleProps) {
  const style = useAnimatedStyle(() => {
    const way = easeInOut(interpolate(time.get(), [start, start + PULSE], [0, 1], 'clamp'))
    return {opacity: 0.8 * (1 - way), transform: [{scale: 0.4 + 0.6 * way}]}
  })
  return <Animated.View style={[styles.ring, {backgroundColor: color}, style]} />
}

const styles = StyleSheet.create({
  picture: {
    width: SIZE,
    height: SIZE,
    // The rings grow to twice the size.
    margin: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ring: {
    position: 'absolute',
    width: 2 * SIZE,
    height: 2 * SIZE,
    borderRadius: SIZE,
    pointerEvents: 'none',
  },
  badge: {
    position: 'absolute',
    right: -0.1 * SIZE,
    bottom: -0.1 * SIZE,
    width: 0.35 * SIZE,
    height: 0.35 * SIZE,
    borderRadius: 0.175 * SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  sign: {
    width: 0.3 * SIZE,
    height: 0.3 * SIZE,
    borderRadius: 0.15 * SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
