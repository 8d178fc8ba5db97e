import {useAnimatedReaction, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

export type AwaitedSheet = Pick<BottomSheet, 'animatedIsSnapping' | 'isFocused'>

/** What is to be done when a sheet rests. A quick user presses two buttons while it moves, and means the second. */
const awaiting = new WeakMap<AwaitedSheet['animatedIsSnapping'], object>()

/** Nothing that waits for the sheet is done any more. */
export const forgetAwaiting = ({animatedIsSnapping}: AwaitedSheet) =>
  awaiting.delete(animatedIsSnapping)

/** A function that has something done as soon as a sheet, which may be moving, has come to rest. By then another
 * sheet may cover it, and what was to be done concerns nobody any more. */
export function useOnceAtRest({animatedIsSnapping, isFocused}: AwaitedSheet, act: () => void) {
  const animatedIsDue = useSharedValue(false)
  const actIfWanted = useLatestCallback(() => {
    if (awaiting.get(animatedIsSnapping) === animatedIsDue && isFocused.get()) act()
  })
  useAnimatedReaction(
    () => animatedIsDue.get() && !animatedIsSnapping.get(),
    isDue => {
      if (!isDue) return
      animatedIsDue.set(false)
      scheduleOnRN(actIfWanted)
    },
  )
  return () => {
    awaiting.set(animatedIsSnapping, animatedIsDue)
    animatedIsDue.set(true)
  }
}
