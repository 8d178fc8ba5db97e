import type {ViewStyle} from 'react-native'

/** In the middle of a wide window: lines that are much longer are hard to follow, and part each value from its label. */
export const column = {
  alignSelf: 'center',
  width: '100%',
  maxWidth: 640,
} as const satisfies ViewStyle
