import {useState} from 'react'
import {
  type SharedValue,
  useAnimatedReaction,
  useDerivedValue,
  useSharedValue,
} from 'react-native-reanimated'

/** A value that does not change while a sheet moves to new snap points. The sheet's position and snap points
 * are not updated at the same moment, so values calculated from both would jump. */
export function useLockedAnimatedValueOnBottomSheetSnapPointsChanging(
  {
    animatedAreSnapPointsChanging,
  }: {
    animatedAreSnapPointsChanging: Pick<SharedValue<boolean>, 'get'>
  },
  animatedValue: Pick<SharedValue<number>, 'get'>,
) {
  const [first] = useState(() => animatedValue.get())
  const lastGood = useSharedValue(first)
  useAnimatedReaction(
    () => (animatedAreSnapPointsChanging.get() ? null : animatedValue.get()),
    value => {
      if (value !== null) lastGood.set(value)
    },
  )
  return useDerivedValue(() =>
    animatedAreSnapPointsChanging.get() ? lastGood.get() : animatedValue.get(),
  )
}
