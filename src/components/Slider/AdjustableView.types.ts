import type {ReactNode} from 'react'
import type {ViewProps} from 'react-native'
import type {AnimatedProps, SharedValue} from 'react-native-reanimated'

import type {Range} from './scale'

export interface AdjustableViewProps {
  label: string
  /** The values at both ends. */
  range: Range
  value: Pick<SharedValue<number>, 'get'>
  /** The value as text, if the number alone is not clear. */
  text?: Pick<SharedValue<string | undefined>, 'get'>
  /** Changes the value by some steps. Vertical keys change the second value, if there is one. */
  onStep: (across: number, up: number) => void
  /** By how many steps a phone's screen reader changes the value at once. */
  stepsPerSwipe?: number
  style?: AnimatedProps<ViewProps>['style']
  children: ReactNode
}
