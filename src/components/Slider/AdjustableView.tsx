import Animated, {useAnimatedProps} from 'react-native-reanimated'

import type {AdjustableViewProps} from './AdjustableView.types'

const LONG_STEP = 10

/** Lets users who cannot drag change the value of a control. */
export function AdjustableView({
  children,
  label,
  onStep,
  stepsPerSwipe = 1,
  style,
  text,
  value,
}: AdjustableViewProps) {
  const animatedProps = useAnimatedProps(() => ({
    accessibilityValue: {text: text?.get() ?? String(Math.round(value.get()))},
  }))
  const steps: Record<string, number> = {
    increment: stepsPerSwipe,
    decrement: -stepsPerSwipe,
    incrementMore: LONG_STEP,
    decrementMore: -LONG_STEP,
  }
  return (
    <Animated.View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      accessibilityActions={[
        {name: 'increment'},
        {name: 'decrement'},
        {name: 'incrementMore', label: `Increase by ${LONG_STEP} steps`},
        {name: 'decrementMore', label: `Decrease by ${LONG_STEP} steps`},
      ]}
      onAccessibilityAction={({nativeEvent}) => onStep(steps[nativeEvent.actionName] ?? 0, 0)}
      animatedProps={animatedProps}
      style={style}
    >
      {children}
    </Animated.View>
  )
}
