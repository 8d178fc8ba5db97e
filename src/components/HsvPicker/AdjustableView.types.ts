import type {ReactNode} from 'react'
import type {SharedValue} from 'react-native-reanimated'

export interface AdjustableViewProps {
  label: string
  /** From 0 to 1. */
  value: SharedValue<number>
  /** What the value is called at 1. */
  max: number
  /** A worklet that puts into words what one number cannot tell. */
  describe?: () => string
  /** Moves the value, and with the vertical keys the second one if there is one, by parts of the whole. */
  onStep: (across: number, up: number) => void
  children: ReactNode
}
