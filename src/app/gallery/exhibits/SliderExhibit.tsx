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
import {Readout} from '@/components/ArcSlider/Readout'
import {Track} from '@/components/ArcSlider/Track'
import {StraightSlider} from '@/components/Slider/StraightSlider'
import {AnimateableText} from '@/components/Text/AnimateableText'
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
  return (
    <ArcSlider width={WIDTH}>
      <Track endValue={level} endValueRange={range} />
      <Handle label="Fuel level" unit="%" animatedValue={level} valueRange={range} step={1} />
      <Readout figure={figure} caption="FUEL" onStep={by => animateStep(level, by, range)} />
    </ArcSlider>
  )
}

function FuelEconomy() {
  const range = [2, 80] as const
  const first = useSharedValue(12)
  const second = useSharedValue(36)
  const lower = useDerivedValue(() => Math.min(first.get(), second.get()))
  const upper = useDerivedValue(() => Math.max(first.get(), second.get()))
  const figure = useDerivedValue(() => `${lower.get()}–${upper.get()}`)
  const handle = {valueRange: range, step: 1, unit: 'L/100km'}
  return (
    <ArcSlider width={WIDTH}>
      <Track startValue={lower} startValueRange={range} endValue={upper} endValueRange={range} />
      <Handle {...handle} label="First limit" animatedValue={first} />
      <Handle {...handle} label="Second limit" animatedValue={second} />
      <Readout figure={figure} caption="L/100km" />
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
  bar: {height: 8, borderRadius: 4, flexDirection: 'row', overflow: 'hidden'},
  tooltip: {position: 'absolute', bottom: 24, width: 50, padding: 4, borderRadius: 5},
})
