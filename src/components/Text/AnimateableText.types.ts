import type {StyleProp, TextStyle} from 'react-native'

export interface AnimateableTextProps {
  /** What `useAnimatedProps` answers with. */
  animatedProps: {text?: string}
  /** What screen readers call it. Without one they pass it over: the slider beside it tells the same. */
  label?: string
  style?: StyleProp<TextStyle>
}
