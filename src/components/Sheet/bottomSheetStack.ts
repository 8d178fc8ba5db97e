import {createContext, useContext} from 'react'
import type {SharedValue} from 'react-native-reanimated'

/** The sheets presented in one screen or overlay, by name: the first one lies at the bottom, the last
 * one on top. The record stays the same for the life of the screen. */
export interface BottomSheetStack {
  /** For animations. It is replaced on every change, never changed in place. */
  animatedStack: SharedValue<readonly string[]>
  /** How high above the bottom the latest sheet came to rest. */
  animatedLastTransitionedSnapPosition: SharedValue<number>
  setAnimatedStack: (names: readonly string[]) => void
  /** For code that cannot wait for the shared value. */
  getAnimatedStackRef: () => {readonly current: readonly string[]}
}

export const BottomSheetStackContext = createContext<BottomSheetStack | undefined>(undefined)

export function useBottomSheetStack() {
  const stack = useContext(BottomSheetStackContext)
  if (!stack) throw new Error('The component is in no screen that can have sheets')
  return stack
}

/** Each screen's sheets by its component id, for code outside that screen. The entry of a screen that is
 * gone lists no sheets. */
export const BottomSheetStackRegistry = new Map<string, BottomSheetStack>()

export const isInStack = (stack: BottomSheetStack, name: string) =>
  stack.getAnimatedStackRef().current.includes(name)

export function removeFromStack(stack: BottomSheetStack, name: string) {
  if (!isInStack(stack, name)) return
  stack.setAnimatedStack(stack.getAnimatedStackRef().current.filter(other => other !== name))
}
