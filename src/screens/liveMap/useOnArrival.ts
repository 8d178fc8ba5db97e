import {useEffect} from 'react'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {useApplicationState} from '@/platform/appState/useApplicationState'
import {isIOS} from '@/platform/device/operatingSystem'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {selectAuthorizationToken} from '@/state/authorization/selectors'
import {useSelector} from '@/state/useSelector'

/** In milliseconds. Android ignores dialogs that open while a screen is still sliding in. */
const TIME_TO_SETTLE = isIOS() ? 0 : 1500

/** Runs whenever the user comes to the map, even from another screen or application. */
export function useOnArrival(act: () => void) {
  const isSignedIn = useSelector(selectAuthorizationToken) !== null
  const isActive = useApplicationState() === 'active'
  const isThere = useIsScreenFocused() && isActive && isSignedIn
  const arrive = useLatestCallback(act)
  useEffect(() => {
    if (!isThere) return
    const timer = setTimeout(() => arrive(), TIME_TO_SETTLE)
    return () => clearTimeout(timer)
  }, [isThere, arrive])
}
