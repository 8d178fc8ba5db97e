import type {KeyboardEvent} from 'react'
import Animated, {useAnimatedProps} from 'react-native-reanimated'

import type {AdjustableViewProps} from './AdjustableView.types'

const directions: Record<string, readonly [across: number, up: number]> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowDown: [0, -1],
  ArrowUp: [0, 1],
}

/** Lets the arrow keys change the value of a control, in larger steps with Shift. */
export function AdjustableView({
  children,
  label,
  onStep,
  range,
  style,
  text,
  value,
}: AdjustableViewProps) {
  const animatedProps = useAnimatedProps((): object => {
    // A number would be converted to a length.
    return {'aria-valuenow': String(Math.round(value.get())), 'aria-valuetext': text?.get()}
  })
  const keys: object = {
    onKeyDown(event: KeyboardEvent) {
      const direction = directions[event.key]
      if (!direction) return
      event.preventDefault()
      const length = event.shiftKey ? 10 : 1
      onStep(direction[0] * length, direction[1] * length)
    },
  }
  return (
    <Animated.View
      {...keys}
      role="slider"
      tabIndex={0}
      aria-label={label}
      aria-valuemin={range[0]}
      aria-valuemax={range[1]}
      animatedProps={animatedProps}
      style={style}
    >
      {children}
    </Animated.View>
  )
}
