import {createContext, type ReactNode, useContext, useMemo} from 'react'
import {type SharedValue, useSharedValue} from 'react-native-reanimated'

type AnimatedCheckedValue = readonly [SharedValue<unknown>, (value: unknown) => void]

const AnimatedCheckedValueContext = createContext<AnimatedCheckedValue | null>(null)

/** Holds the selected value of a group of controls, which update without a render. */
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

/** The selected value, and the function that sets it. */
export function useAnimatedCheckedValue() {
  const pair = useContext(AnimatedCheckedValueContext)
  if (!pair) throw new Error('There is no AnimatedCheckedValueProvider around the component')
  return pair
}
