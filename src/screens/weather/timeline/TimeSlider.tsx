import {clamp} from 'es-toolkit'
import {StyleSheet, View} from 'react-native'
import Animated, {
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated'

import {useSharedState} from '@/components/Motion/useSharedState'
import {StraightSlider} from '@/components/Slider/StraightSlider'
import {Text} from '@/components/Text/Text'
import {Triangle} from '@/components/Triangle/Triangle'
import {isIPad, useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {formatDate} from '@/platform/dates/dates'
import type {WeatherAlertSnapshot} from '@/state/weatherAlertTimeline/weatherAlertTimeline'
import {useTheme} from '@/themes/useTheme'

import {findSnapshotIndex} from './findSnapshotIndex'

interface TimeSliderProps {
  animatedTime: SharedValue<number>
  snapshots: readonly WeatherAlertSnapshot[]
  times: readonly number[]
  end: number
}

/** Moves through the snapshots of an alert. The track shows when vehicles of the user were affected. */
export function TimeSlider({animatedTime, end, snapshots, times}: TimeSliderProps) {
  const width = useSliderWidth()
  const animatedHeld = useSharedValue(0)
  const start = times[0]!
  const texts = times.map(time => formatDate(time, 'briefDateAndTime'))

  const step = (by: number) => {
    const last = times.length - 1
    const index = clamp(findSnapshotIndex(times, animatedTime.get()) + by, 0, last)
    animatedTime.set(index === last ? end : times[index]!)
    // The time is shown even with reduced motion.
    const {Never} = ReduceMotion
    animatedHeld.set(withSequence(Never, withTiming(1), withDelay(1500, withTiming(0), Never)))
  }
  return (
    <View style={styles.area}>
      <View style={[styles.ends, {width}]}>
        <Text style={styles.end}>{formatDate(start, 'briefDateAndTime')}</Text>
        <Text style={styles.end}>{formatDate(end, 'briefDateAndTime')}</Text>
      </View>
      <StraightSlider
        label="Time"
        value={animatedTime}
        range={[start, end]}
        onStep={step}
        describe={time => {
          'worklet'
          return texts[findSnapshotIndex(times, time)]!
        }}
        held={animatedHeld}
        width={width}
        thumbSize={20}
        thumb={<Tooltip animatedHeld={animatedHeld} animatedTime={animatedTime} />}
      >
        <Track end={end} snapshots={snapshots} />
      </StraightSlider>
    </View>
  )
}

function useSliderWidth() {
  const {width} = useWindowDimensions()
  return (isIPad() ? Math.min(width, 350) : width) - 50
}

function Track({end, snapshots}: Pick<TimeSliderProps, 'end' | 'snapshots'>) {
  const theme = useTheme()
  return (
    <View style={[styles.track, {borderColor: theme['border/primary']}]}>
      {snapshots.map(({timestampMs, vehicleLocations}, index) => {
        const next = snapshots[index + 1]?.timestampMs ?? end
        const isAffected = vehicleLocations.length > 0
        const color = theme[`weather-timeline/${isAffected ? 'affected' : 'not-affected'}`]
        return (
          <View
            key={timestampMs}
            style={{flexGrow: Math.max(0, next - timestampMs), backgroundColor: color}}
          />
        )
      })}
    </View>
  )
}

interface TooltipProps {
  animatedHeld: SharedValue<number>
  animatedTime: SharedValue<number>
}

const MINUTE = 60_000

/** The time at the thumb, shown while it is held. */
function Tooltip({animatedHeld, animatedTime}: TooltipProps) {
  const theme = useTheme()
  const minute = useSharedState(useDerivedValue(() => Math.floor(animatedTime.get() / MINUTE)))
  const shown = useAnimatedStyle(() => ({opacity: animatedHeld.get()}))
  const backgroundColor = theme['surface/tooltip']
  const text = [styles.time, {color: theme['generic/white']}]
  return (
    <Animated.View style={[styles.tooltip, {backgroundColor}, shown]}>
      <Text style={text}>{formatDate(minute * MINUTE, 'briefDate')}</Text>
      <Text style={text}>{formatDate(minute * MINUTE, 'time')}</Text>
      <Triangle width={4} height={4} color={backgroundColor} style={styles.pointer} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  // The tooltip needs the room at the top. A browser draws the focus ring around the whole touch area, which is
  // higher than the slider.
  area: {alignItems: 'center', gap: 13, paddingTop: 20, paddingBottom: 11},
  ends: {flexDirection: 'row', justifyContent: 'space-between'},
  end: {fontSize: 10},
  track: {
    flexDirection: 'row',
    height: 8,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 4 + StyleSheet.hairlineWidth,
    overflow: 'hidden',
  },
  tooltip: {
    position: 'absolute',
    bottom: 24,
    width: 50,
    paddingVertical: 3,
    borderRadius: 5,
    pointerEvents: 'none',
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.14)',
  },
  time: {fontSize: 10, lineHeight: 11.5, textAlign: 'center'},
  pointer: {position: 'absolute', bottom: -3, alignSelf: 'center', transform: [{rotate: '180deg'}]},
})
