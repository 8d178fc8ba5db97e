import {useAnimatedReaction, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {useLatestCallback} from '@/components/Motion/useLatestCallback'
import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'

/** A function that has something done as soon as a sheet, which may be moving, has come to rest. */
export function useOnceAtRest(
  animatedIsSheetSnapping: BottomSheet['animatedIsSnapping'],
  act: () => void,
) {
  const animatedIsDue = useSharedValue(false)
  const actNow = useLatestCallback(act)
  useAnimatedReaction(
    () => animatedIsDue.get() && !animatedIsSheetSnapping.get(),
    isDue => {
      if (!isDue) return
      animatedIsDue.set(false)
      scheduleOnRN(actNow)
    },
  )
  return () => animatedIsDue.set(true)
}
