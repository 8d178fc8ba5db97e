import {isValidElement, type ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {useAnimatedProps, useAnimatedStyle} from 'react-native-reanimated'

import {useAnimatedCheckedValue} from '@/components/AnimatedCheckedValue/AnimatedCheckedValueProvider'
import {BorderlessButton, type PressableProps} from '@/components/Pressable/BorderlessButton'
import {chosenState} from '@/components/Pressable/chosenState'
import {Text} from '@/components/Text/Text'
import {isAndroid} from '@/platform/device/operatingSystem'
import {playHaptic} from '@/platform/haptics/haptics'
import {useTheme} from '@/themes/useTheme'

interface RadioButtonProps<Value> extends Omit<PressableProps, 'children' | 'onPress'> {
  value: Value
  label?: ReactNode
  onPress?: (choice: {value: Value}) => void
  /** The diameters of the ring and of the dot in it. */
  controlRadius?: number
  innerRadius?: number
}

const AnimatedButton = Animated.createAnimatedComponent(BorderlessButton)

/** One of the choices that share an `AnimatedCheckedValueProvider`. A selection does not render them again. */
export function RadioButton<Value>({
  controlRadius = 30,
  innerRadius = 10,
  label,
  onPress,
  style,
  value,
  ...props
}: RadioButtonProps<Value>) {
  const theme = useTheme()
  const [checkedValue, setCheckedValue] = useAnimatedCheckedValue()
  const {
    'selectable/default/selected': selected,
    'selectable/radio/unselected': unselected,
    'selectable/radio/border': border,
  } = theme

  const animatedProps = useAnimatedProps(() => chosenState(checkedValue.get() === value))
  const ring = useAnimatedStyle(() =>
    checkedValue.get() === value
      ? {backgroundColor: selected, borderColor: 'transparent'}
      : {backgroundColor: unselected, borderColor: border},
  )
  const dot = useAnimatedStyle(() => ({opacity: checkedValue.get() === value ? 1 : 0}))

  return (
    <AnimatedButton
      {...props}
      animatedProps={animatedProps}
      onPress={() => {
        if (!isAndroid()) playHaptic('light')
        setCheckedValue(value)
        onPress?.({value})
      }}
      style={[styles.row, style]}
    >
      <View style={styles.control}>
        <Animated.View style={[styles.ring, circle(controlRadius), ring]} />
        <Animated.View
          style={[styles.dot, circle(innerRadius), {backgroundColor: theme['generic/white']}, dot]}
        />
      </View>
      {!label || isValidElement(label) ? label : <Text style={styles.label}>{label}</Text>}
    </AnimatedButton>
  )
}

const circle = (diameter: number) => ({
  width: diameter,
  height: diameter,
  borderRadius: diameter / 2,
})

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexShrink: 1, alignItems: 'center', minHeight: 50},
  control: {marginRight: 10, alignItems: 'center', justifyContent: 'center'},
  ring: {borderWidth: 1},
  dot: {position: 'absolute'},
  label: {flexShrink: 1, fontSize: 16},
})
