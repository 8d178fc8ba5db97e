import {useAnimatedReaction} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {useLogScreenViewCallback} from '@/state/firebaseAnalytics/useLogScreenViewCallback'

interface TrackedSheet {
  context: BottomSheet
  screenName?: string
}

/** Reports each time that the sheet comes to the front. */
export function useTrackScreenViewOnBottomSheetFocus({
  context: {name, isFocused},
  screenName = name,
}: TrackedSheet) {
  const logScreenView = useLogScreenViewCallback({screen_name: screenName, screen_class: name})
  useAnimatedReaction(
    () => isFocused.get(),
    (is, was) => {
      if (is && was === false) scheduleOnRN(logScreenView)
    },
    [logScreenView],
  )
}
