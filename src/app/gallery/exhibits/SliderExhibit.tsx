import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {
  useAnimatedProps,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
} from 'react-native-reanimated'

import {ArcSlider} from '@/components/ArcSlider/ArcSlider'
import {animateStep} from '@/components/ArcSlider/animateStep'
import {Handle} from '@/components/ArcSlider/Handle'
import {DecrementButton, IncrementButton} from '@/components/ArcSlider/StepButton'
import {Track} from '@/components/ArcSlider/Track'
import {StraightSlider} from '@/components/Slider/StraightSlider'
import {AnimateableText} from '@/components/Text/AnimateableText'
import {Text} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

const WIDTH = 330

export const SliderExhibit = () => (
  <View style={{gap: 40, alignItems: 'center'}}>
    <FuelLevel />
    <FuelEconomy />
    <SpeedLimit />
    <Replay />
  </View>
)

function FuelLevel() {
  const range = [0, 100] as const
  const level = useSharedValue(42)
  const figure = useDerivedValue(() => `${Math.round(level.get())}%`)
  const text = useAnimatedProps(() => ({text: figure.get()}))
  return (
    <ArcSlider width={WIDTH}>
      <Track endValue={level} endValueRange={range} />
      <Handle label="Fuel level" unit="%" animatedValue={level} valueRange={range} step={1} />
      <Hollow>
        <DecrementButton onPress={() => animateStep(level, -1, range)} />
        <View style={styles.readout}>
          <AnimateableText animatedProps={text} style={styles.figure} />
          <Text>FUEL</Text>
        </View>
        <IncrementButton onPress={() => animateStep(level, 1, range)} />
      </Hollow>
    </ArcSlider>
  )
}

function FuelEconomy() {
  const range = [2, 80] as const
  const first = useSharedValue(12)
  const second = useSharedValue(36)
  const lower = useDerivedValue(() => Math.min(first.get(), second.get()))
  const upper = useDerivedValue(() => Math.max(first.get(), second.get()))
  const text = useAnimatedProps(() => ({text: `${lower.get()}–${upper.get()}`}))
  const handle = {valueRange: range, step: 1, unit: 'L/100km'}
  return (
    <ArcSlider width={WIDTH}>
      <Track startValue={lower} startValueRange={range} endValue={upper} endValueRange={range} />
      <Handle {...handle} label="First limit" animatedValue={first} />
      <Handle {...handle} label="Second limit" animatedValue={second} />
      <Hollow>
        <View style={styles.readout}>
          <AnimateableText animatedProps={text} style={styles.figure} />
          <Text>L/100km</Text>
        </View>
      </Hollow>
    </ArcSlider>
  )
}

function SpeedLimit() {
  const theme = useTheme()
  const range = [0, 40] as const
  const middle = [0.25, 0.75] as const
  const threshold = useSharedValue(10)
  return (
    <ArcSlider width={WIDTH} trackColor={theme['generic/green']}>
      <Track startValue={0.25} endValue={0.75} fillColor={theme['arc/default']} />
      <Track
        startValue={threshold}
        startValueRange={range}
        startMovementRange={middle}
        fillColor={theme['generic/red']}
      />
      <Handle
        label="Above the limit"
        unit="MPH"
        animatedValue={threshold}
        valueRange={range}
        movementRange={middle}
        step={1}
        borderColor={theme['generic/red']}
      />
    </ArcSlider>
  )
}

/** What lies within the arc. */
const Hollow = ({children}: {children: ReactNode}) => <View style={styles.hollow}>{children}</View>

function Replay() {
  const theme = useTheme()
  const minutes = useSharedValue(90)
  const held = useSharedValue(0)
  const describe = (value: number) => {
    'worklet'
    return `${Math.floor(value / 60)}:${String(value % 60).padStart(2, '0')}`
  }
  const text = useAnimatedProps(() => ({text: describe(Math.round(minutes.get()))}))
  const shown = useAnimatedStyle(() => ({opacity: held.get()}))
  return (
    <StraightSlider
      label="Time"
      value={minutes}
      range={[0, 180]}
      step={5}
      describe={describe}
      held={held}
      width={WIDTH}
      thumbSize={20}
      thumb={
        <Animated.View style={[styles.tooltip, {backgroundColor: theme['surface/tooltip']}, shown]}>
          <AnimateableText
            animatedProps={text}
            style={{fontSize: 10, textAlign: 'center', color: theme['generic/white']}}
          />
        </Animated.View>
      }
    >
      <View style={[styles.bar, {backgroundColor: theme['weather-timeline/not-affected']}]}>
        <View style={{width: '40%', backgroundColor: theme['weather-timeline/affected']}} />
      </View>
    </StraightSlider>
  )
}

const styles = StyleSheet.create({
  hollow: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
  },
  readout: {minWidth: 75, alignItems: 'center'},
  figure: {
    fontFamily: 'HelveticaNowText-Bold',
    fontSize: 35,
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
  },
  bar: {height: 8, borderRadius: 4, flexDirection: 'row', overflow: 'hidden'},
  tooltip: {position: 'absolute', bottom: 24, width: 50, padding: 4, borderRadius: 5},
})
