import {useSharedState} from '@/components/Motion/useSharedState'
import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {useApplicationState} from '@/platform/appState/useApplicationState'
import {selectIsSessionSettled} from '@/state/authorization/selectors'
import {useSelector} from '@/state/useSelector'

/** Whether the user sees the sheet. Only then it fetches its data. */
export function useIsSheetInUse({isOnTop}: Pick<BottomSheet, 'isOnTop'>) {
  const isInFront = useSharedState(isOnTop)
  const isActive = useApplicationState() === 'active'
  const isSessionSettled = useSelector(selectIsSessionSettled)
  return isInFront && isActive && isSessionSettled
}
