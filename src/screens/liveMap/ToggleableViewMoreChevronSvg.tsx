import type {StyleProp, ViewStyle} from 'react-native'
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated'

import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

interface ChevronProps {
  /** From 0 (folded) to 1 (unfolded). */
  animatedState: SharedValue<number>
  style?: StyleProp<ViewStyle>
}

/** A chevron that turns over while something unfolds. */
export function ToggleableViewMoreChevronSvg({animatedState, style}: ChevronProps) {
  const theme = useTheme()
  const turned = useAnimatedStyle(() => {
    const degrees = interpolate(animatedState.get(), [0, 1], [0, 180], Extrapolation.CLAMP)
    return {transform: [{rotate: `${degrees}deg`}]}
  })
  return (
    <Animated.View style={[turned, style]}>
      <Icon name="chevronDown" size={16} color={theme['text/body']} />
    </Animated.View>
  )
}
