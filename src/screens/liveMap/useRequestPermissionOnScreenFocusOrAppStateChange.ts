import {useEffect} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {useApplicationState} from '@/platform/appState/useApplicationState'
import {isIOS} from '@/platform/device/operatingSystem'
import {selectAuthorizationToken} from '@/state/authorization/selectors'
import {requestPermission} from '@/state/firebaseMessaging/actions'

/** Android drops a question that is asked while a screen is still sliding in. */
const TIME_TO_SETTLE = isIOS() ? 0 : 1500

/** Asks for push messages once the user has arrived at the map. */
export function useRequestPermissionOnScreenFocusOrAppStateChange() {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(selectAuthorizationToken) !== null
  const isActive = useApplicationState() === 'active'
  const isReady = useIsScreenFocused() && isActive && isSignedIn
  useEffect(() => {
    if (!isReady) return
    const timer = setTimeout(() => dispatch(requestPermission()), TIME_TO_SETTLE)
    return () => clearTimeout(timer)
  }, [dispatch, isReady])
}
