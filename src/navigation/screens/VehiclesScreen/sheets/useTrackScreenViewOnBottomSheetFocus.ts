/*
 * Watches a sheet's isFocused on the UI thread and logs a screen view when it turns from false to
 * true.
 */
import {type SharedValue, useAnimatedReaction} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {useLogScreenViewCallback} from '@/state/firebaseAnalytics/useLogScreenViewCallback'

interface TrackedSheet {
  context: {name: string; isFocused: SharedValue<boolean>}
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
      // On the first run was is null, so a sheet that is already in front by then is not logged.
      if (is && was === false) scheduleOnRN(logScreenView)
    },
    [logScreenView],
  )
}
