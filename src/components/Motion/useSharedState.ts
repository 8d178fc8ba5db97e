import {useState} from 'react'
import {type SharedValue, useAnimatedReaction} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

/** Renders the caller again when an animated value changes. For flags and choices, not for movements. */
export function useSharedState<Value extends string | number | boolean | null>(
  shared: Pick<SharedValue<Value>, 'get'>,
): Value {
  const [value, setValue] = useState(() => shared.get())
  useAnimatedReaction(
    () => shared.get(),
    (next, before) => {
      if (next !== before) scheduleOnRN(setValue, next)
    },
  )
  return value
}
