import {type Insets, Platform, View} from 'react-native'

/** Enlarges the touch area of a small button in the browser. Phones do that with `hitSlop`. */
export function TouchMargin({hitSlop}: {hitSlop: Insets | number | null | undefined}) {
  if (Platform.OS !== 'web' || !hitSlop) return null
  const {
    bottom = 0,
    left = 0,
    right = 0,
    top = 0,
  } = typeof hitSlop === 'number'
    ? {bottom: hitSlop, left: hitSlop, right: hitSlop, top: hitSlop}
    : hitSlop
  const edges = {bottom: -bottom, left: -left, right: -right, top: -top}
  return <View style={{position: 'absolute', ...edges}} />
}
