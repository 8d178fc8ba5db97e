import type {KeyboardEvent} from 'react'
import Animated, {useAnimatedProps} from 'react-native-reanimated'

import type {AdjustableViewProps} from './AdjustableView.types'
import {clamp} from './usePickerGesture'

const directions: Record<string, readonly [across: number, up: number]> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowDown: [0, -1],
  ArrowUp: [0, 1],
}

/** Lets the arrow keys change what is inside. With Shift they take longer steps. */
export function AdjustableView({
  children,
  describe,
  label,
  max,
  onStep,
  value,
}: AdjustableViewProps) {
  const animatedProps = useAnimatedProps((): object => {
    // As a number it would be taken for a length.
    return {
      'aria-valuenow': String(Math.round(clamp(value.get()) * max)),
      'aria-valuetext': describe?.(),
    }
  })
  const keys = {
    onKeyDown(event: KeyboardEvent) {
      const direction = directions[event.key]
      if (!direction) return
      event.preventDefault()
      const step = event.shiftKey ? 0.1 : 0.01
      onStep(direction[0] * step, direction[1] * step)
    },
  }
  return (
    <Animated.View
      {...keys}
      role="slider"
      tabIndex={0}
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={max}
      animatedProps={animatedProps}
    >
      {children}
    </Animated.View>
  )
}
