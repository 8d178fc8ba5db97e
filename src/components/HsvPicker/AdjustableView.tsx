import {View} from 'react-native'

import type {AdjustableViewProps} from './AdjustableView.types'

const STEP = 0.05

/** Lets those who cannot drag change what is inside. */
export const AdjustableView = ({children, label, onStep}: AdjustableViewProps) => (
  <View
    accessible
    accessibilityRole="adjustable"
    accessibilityLabel={label}
    accessibilityActions={[{name: 'increment'}, {name: 'decrement'}]}
    onAccessibilityAction={({nativeEvent}) =>
      onStep(nativeEvent.actionName === 'increment' ? STEP : -STEP, 0)
    }
  >
    {children}
  </View>
)
