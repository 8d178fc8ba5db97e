import type {ViewStyle} from 'react-native'

/** A centred column for wide windows: longer lines are hard to follow, and values would be far from their
 * labels. */
export const column = {
  alignSelf: 'center',
  width: '100%',
  maxWidth: 640,
} as const satisfies ViewStyle
