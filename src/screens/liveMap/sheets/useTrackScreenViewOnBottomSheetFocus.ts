import {useAnimatedReaction} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {useLogScreenViewCallback} from '@/state/firebaseAnalytics/useLogScreenViewCallback'

interface TrackedSheet {
  context: BottomSheet
  screenName?: string
}

/** Reports a screen view whenever the sheet becomes the top one. */
export function useTrackScreenViewOnBottomSheetFocus({
  context: {name, isOnTop},
  screenName = name,
}: TrackedSheet) {
  const logScreenView = useLogScreenViewCallback({screen_name: screenName, screen_class: name})
  useAnimatedReaction(
    () => isOnTop.get(),
    (is, was) => {
      if (is && was === false) scheduleOnRN(logScreenView)
    },
    [logScreenView],
  )
}
