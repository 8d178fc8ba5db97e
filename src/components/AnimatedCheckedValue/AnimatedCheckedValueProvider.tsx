import {createContext, type ReactNode, useContext, useMemo} from 'react'
import {type SharedValue, useSharedValue} from 'react-native-reanimated'

type AnimatedCheckedValue = readonly [SharedValue<unknown>, (value: unknown) => void]

const AnimatedCheckedValueContext = createContext<AnimatedCheckedValue | null>(null)

/** Holds what is chosen among several controls, so that each can draw itself anew without a render. */
export function AnimatedCheckedValueProvider({
  children,
  initialValue,
}: {
  children: ReactNode
  initialValue?: unknown
}) {
  const checkedValue = useSharedValue(initialValue)
  const pair = useMemo(
    () => [checkedValue, (value: unknown) => checkedValue.set(value)] as const,
    [checkedValue],
  )
  return <AnimatedCheckedValueContext value={pair}>{children}</AnimatedCheckedValueContext>
}

/** The chosen value, and the way to set it. */
export function useAnimatedCheckedValue() {
  const pair = useContext(AnimatedCheckedValueContext)
  if (!pair) throw new Error('There is no AnimatedCheckedValueProvider around the component')
  return pair
}
