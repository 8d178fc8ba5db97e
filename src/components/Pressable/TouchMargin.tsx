import {mapValues} from 'es-toolkit'
import {type Insets, Platform, View} from 'react-native'

const NONE = {bottom: 0, left: 0, right: 0, top: 0}

/** Enlarges the touch area of a small button in the browser. Phones do that with `hitSlop`. */
export function TouchMargin({hitSlop}: {hitSlop: Insets | number | null | undefined}) {
  if (Platform.OS !== 'web' || !hitSlop) return null
  const edges =
    typeof hitSlop === 'number'
      ? {inset: -hitSlop}
      : mapValues({...NONE, ...hitSlop}, margin => -margin)
  return <View style={{position: 'absolute', ...edges}} />
}
