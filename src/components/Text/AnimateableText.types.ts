import type {StyleProp, TextStyle} from 'react-native'

export interface AnimateableTextProps {
  /** What `useAnimatedProps` answers with. */
  animatedProps: {text?: string}
  style?: StyleProp<TextStyle>
}
