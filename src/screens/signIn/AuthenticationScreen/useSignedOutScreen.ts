import {useEffect} from 'react'
import {useDispatch} from 'react-redux'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {useBackPress} from '@/navigation/host/useBackPress'
import {appState} from '@/platform/appState/appState'
import {backButton} from '@/platform/backButton/backButton'
import {logout} from '@/state/authentication/actions'
import {setAllowAutomaticBiometricAuthentication} from '@/state/biometricAuthentication/actions'

interface SignedOutScreen {
  /** The user has been to a provider's page or application, and may come back from there at any time. */
  hasLeftForProvider: boolean
}

/** What holds while the enclosing screen is the visible one: nobody is signed in. */
export function useSignedOutScreen({hasLeftForProvider}: SignedOutScreen) {
  const dispatch = useDispatch()
  const isScreenFocused = useIsScreenFocused()

  // The screens above sign out by closing themselves.
  useEffect(() => {
    if (isScreenFocused) dispatch(logout())
  }, [dispatch, isScreenFocused])

  // Below this screen lies nothing to go back to.
  useBackPress(backButton.leaveApplication)

  // Whoever comes back to it wants to sign in. A glance at the notifications leaves the application only
  // inactive.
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
