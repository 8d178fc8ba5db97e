import type {SharedValue} from 'react-native-reanimated'
import {useSelector} from 'react-redux'

import {useSharedState} from '@/components/Motion/useSharedState'
import {useApplicationState} from '@/platform/appState/useApplicationState'
import {selectIsSessionSettled} from '@/state/authorization/selectors'

/** Whether the user has the sheet in front of him: only then it fetches what it shows. */
export function useIsSheetInUse({isFocused}: {isFocused: SharedValue<boolean>}) {
  const isInFront = useSharedState(isFocused)
  const isActive = useApplicationState() === 'active'
  const isSessionSettled = useSelector(selectIsSessionSettled)
  return isInFront && isActive && isSessionSettled
}
