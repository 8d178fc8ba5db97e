import type {StyleProp, TextStyle} from 'react-native'

export interface AnimateableTextProps {
  /** The result of `useAnimatedProps`. */
  animatedProps: {text?: string}
  /** The label for screen readers. Without one they skip the text, because the slider beside it has the same
   * value. */
  label?: string
  style?: StyleProp<TextStyle>
}
