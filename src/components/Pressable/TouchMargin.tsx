import {type Insets, Platform, View} from 'react-native'

/** Enlarges the touch area of a small button in the browser. Phones do that with `hitSlop`. */
export const TouchMargin = ({hitSlop}: {hitSlop: Insets | number | null | undefined}) =>
  Platform.OS === 'web' && typeof hitSlop === 'number' ? (
    <View style={{position: 'absolute', inset: -hitSlop}} />
  ) : null
