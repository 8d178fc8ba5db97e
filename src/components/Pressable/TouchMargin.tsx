import {type Insets, Platform, View} from 'react-native'

/** Lets a finger miss a small button by a little. Phones do so by themselves when they are told the
 * `hitSlop`, which browsers do not know. */
export const TouchMargin = ({hitSlop}: {hitSlop: Insets | number | null | undefined}) =>
  Platform.OS === 'web' && typeof hitSlop === 'number' ? (
    <View style={{position: 'absolute', inset: -hitSlop}} />
  ) : null
