import {
  type SharedValue,
  useAnimatedReaction,
  useDerivedValue,
  useSharedValue,
} from 'react-native-reanimated'

/** Holds still while a sheet settles on new snap points. What is computed from its position would else
 * jump: position and points do not change at the same moment. */
export function useLockedAnimatedValueOnBottomSheetSnapPointsChanging(
  {
    animatedAreSnapPointsChanging,
  }: {
    animatedAreSnapPointsChanging: Pick<SharedValue<boolean>, 'get'>
  },
  animatedValue: Pick<SharedValue<number>, 'get'>,
) {
  const lastGood = useSharedValue(animatedValue.get())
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
