import {useEffect} from 'react'
import {useDispatch} from 'react-redux'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {useBackPress} from '@/navigation/host/useBackPress'
import {appState} from '@/platform/appState/appState'
import {backButton} from '@/platform/backButton/backButton'
import {logout} from '@/state/authentication/actions'
import {setAllowAutomaticBiometricAuthentication} from '@/state/biometricAuthentication/actions'

interface SignedOutScreen {
  /** Whether the user was sent to a provider's page or application, from which he may come back at any time. */
  hasLeftForProvider: boolean
}

/** The behaviour of the sign-in screen while it is visible: it ends the session. */
export function useSignedOutScreen({hasLeftForProvider}: SignedOutScreen) {
  const dispatch = useDispatch()
  const isScreenFocused = useIsScreenFocused()

  // The screens above sign out by closing.
  useEffect(() => {
    if (isScreenFocused) dispatch(logout())
  }, [dispatch, isScreenFocused])

  // There is no screen below to go back to.
  useBackPress(backButton.leaveApplication)

  // Allows the automatic sign-in when the user comes back to the application. Looking at the phone's
  // notifications does not count: the application only becomes inactive.
  useEffect(() => {
    if (!isScreenFocused || hasLeftForProvider) return
    let previous = appState.current()
    return appState.onChange(state => {
      if (state === 'active' && previous === 'background') {
        dispatch(setAllowAutomaticBiometricAuthentication(true))
      }
      previous = state
    })
  }, [dispatch, isScreenFocused, hasLeftForProvider])
}
