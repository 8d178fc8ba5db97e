import {useAnimatedReaction, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

export type AwaitedSheet = Pick<BottomSheet, 'animatedIsSnapping' | 'isOnTop'>

/** The latest action that waits for each sheet. If the user presses two buttons while the sheet moves, only the
 * second counts. */
const latestWaiting = new WeakMap<AwaitedSheet['animatedIsSnapping'], object>()

/** Cancels the action that waits for the sheet. */
export const cancelWaiting = ({animatedIsSnapping}: AwaitedSheet) =>
  latestWaiting.delete(animatedIsSnapping)

/** Returns a function that runs an action once the sheet has come to rest. If another sheet covers it by then,
 * the action is dropped. */
export function useOnceAtRest({animatedIsSnapping, isOnTop}: AwaitedSheet, act: () => void) {
  const animatedIsDue = useSharedValue(false)
  const actIfWanted = useLatestCallback(() => {
    if (latestWaiting.get(animatedIsSnapping) === animatedIsDue && isOnTop.get()) act()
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
    latestWaiting.set(animatedIsSnapping, animatedIsDue)
    animatedIsDue.set(true)
  }
}
