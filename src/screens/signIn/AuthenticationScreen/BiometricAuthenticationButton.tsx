import {type RefObject, useEffect} from 'react'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {useDispatch, useStore} from 'react-redux'

import {Button} from '@/components/Button/Button'
import {useBusyOverlay} from '@/components/Loading/useBusyOverlay'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {biometrics} from '@/platform/biometrics/biometrics'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {Logger} from '@/platform/logger/Logger'
import {authenticateViaBiometrics, type SignInAnswer} from '@/state/authentication/actions'
import {resetBma} from '@/state/biometricAuthentication/actions'
import {useBiometryName} from '@/state/biometrics/useBiometricMetadata'
import type {ActionOf} from '@/state/requests/actions'
import {useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import {BiometryIcon} from '../biometrics/BiometryIcon'
import {showLoginFailure} from '../failureAlerts'

interface BiometricAuthenticationButtonProps {
  /** The account that has already been asked for by itself. It outlives the button, which goes when the user turns to
   * the other form. */
  askedForRef: RefObject<string | null>
  style?: StyleProp<ViewStyle>
  onSuccess: (answer: SignInAnswer) => void
}

/** Signs in with the phone's sensor: after a press, or automatically when the user has just come back. */
export function BiometricAuthenticationButton({
  askedForRef,
  style,
  onSuccess,
}: BiometricAuthenticationButtonProps) {
  const theme = useTheme()
  const dispatch = useDispatch()
  const store = useStore<RootState>()
  const name = useBiometryName()
  const {data: email, allowAutomaticBiometricAuthentication: isAutomatic} = useSelector(
    (state: RootState) => state.biometricAuthentication,
  )
  const {send, isSending} = useRequest<ActionOf<typeof authenticateViaBiometrics>>({
    onSuccess: ({data}) => onSuccess(data),
    onError(error) {
      const {response} = error
      if (!response) return showLoginFailure(error)
      if (response.status === 400 || response.status === 401) {
        showAlert(
          `Couldn't use ${name}`,
          `We couldn't use ${name} to sign in, please use another method to sign in.`,
          [{text: 'OK', onPress: () => dispatch(resetBma())}],
        )
        return
      }
      showAlert(
        'Uh Oh',
        `${name} failed, please try again. If you continue to have this issue please contact support.`,
      )
    },
  })

  // Blocks the screen: another way to sign in would remove this button, and its answer would be lost.
  useBusyOverlay(isSending)

  async function signIn() {
    // The user may come back while a sign-in is running.
    if (!email || store.getState().authentication.loading.length > 0) return
    let signature: string | null
    try {
      signature = await biometrics.sign('Sign in to Quorvel', email)
    } catch (failure) {
      // Without a usable key, later attempts would fail too.
      Logger.error(failure)
      dispatch(resetBma())
      return
    }
    if (signature !== null) send(authenticateViaBiometrics({email, signature}))
  }

  const isScreenFocused = useIsScreenFocused()
  const signInByItself = useLatestCallback(() => void signIn())
  useEffect(() => {
    if (!isAutomatic) askedForRef.current = null
    if (!isAutomatic || !isScreenFocused || askedForRef.current === email) return
    // A user who has declined is not asked again whenever another screen closes.
    askedForRef.current = email
    signInByItself()
  }, [askedForRef, isAutomatic, isScreenFocused, email, signInByItself])

  return (
    <Button
      as={BorderlessButton}
      aria-label={`Sign in with ${name}`}
      loading={isSending}
      loadingColor={theme['icon/faceid']}
      onPress={() => void signIn()}
      style={[styles.button, style]}
    >
      <BiometryIcon size="button" />
    </Button>
  )
}

const styles = StyleSheet.create({
  button: {
    width: 45,
    height: 45,
    minHeight: 45,
    paddingHorizontal: 0,
    backgroundColor: 'transparent',
  },
})
