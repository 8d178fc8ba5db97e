import {useContext} from 'react'
import {makeMutable, type SharedValue} from 'react-native-reanimated'

import {type SheetHost, SheetHostContext} from './sheetHost'

/** The names of the open sheets of a screen or overlay, from the bottom to the top. The object never changes. */
export interface BottomSheetStack {
  /** For animations. It is replaced on every change, never changed in place. */
  animatedStack: SharedValue<readonly string[]>
  /** The height at which the latest sheet came to rest. */
  animatedLastTransitionedSnapPosition: SharedValue<number>
  setAnimatedStack: (names: readonly string[]) => void
  /** For code that needs the new value before the shared value is updated. */
  getAnimatedStackRef: () => {readonly current: readonly string[]}
}

export function useBottomSheetStack() {
  const host = useContext(SheetHostContext)
  if (!host) throw new Error('The component is in no screen that can have sheets')
  return stackOf(host)
}

function stackOf(host: SheetHost) {
  host.stack ??= createStack(host)
  return host.stack
}

function createStack({componentId}: SheetHost): BottomSheetStack {
  const animatedStack = makeMutable<readonly string[]>([])
  const names: {current: readonly string[]} = {current: []}
  const stack = {
    animatedStack,
    animatedLastTransitionedSnapPosition: makeMutable(0),
    setAnimatedStack(next: readonly string[]) {
      names.current = next
      animatedStack.set([...next])
    },
    getAnimatedStackRef: () => names,
  }
  if (componentId !== undefined) BottomSheetStackRegistry.set(componentId, stack)
  return stack
}

/** The sheets of each screen by its component id, for code outside that screen. The entry of a closed screen is
 * empty. */
export const BottomSheetStackRegistry = new Map<string, BottomSheetStack>()

export const isInStack = (stack: BottomSheetStack, name: string) =>
  stack.getAnimatedStackRef().current.includes(name)

export function removeFromStack(stack: BottomSheetStack, name: string) {
  if (!isInStack(stack, name)) return
  stack.setAnimatedStack(stack.getAnimatedStackRef().current.filter(other => other !== name))
}
