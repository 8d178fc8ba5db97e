import type {ReactNode} from 'react'
import type {ViewProps} from 'react-native'
import type {AnimatedProps, SharedValue} from 'react-native-reanimated'

import type {Range} from './scale'

export interface AdjustableViewProps {
  label: string
  /** What the value is called at both ends. */
  range: Range
  value: Pick<SharedValue<number>, 'get'>
  /** Says what the bare number does not tell. */
  text?: Pick<SharedValue<string | undefined>, 'get'>
  /** Moves the value by so many steps, and with the vertical keys the second one if there is one. */
  onStep: (across: number, up: number) => void
  /** How many steps the screen reader of a phone goes at once. */
  stepsPerSwipe?: number
  style?: AnimatedProps<ViewProps>['style']
  children: ReactNode
}
