import {useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'

import {useBusyOverlay} from '@/components/Loading/useBusyOverlay'
import {Text} from '@/components/Text/Text'
import {isIOS} from '@/platform/device/operatingSystem'
import {facebook} from '@/platform/identityProviders/facebook'
import {google} from '@/platform/identityProviders/google'
import {authenticateViaOAuth, type SignInAnswer} from '@/state/authentication/actions'
import {DEFAULT_CONFIGURATION} from '@/state/googleAuthentication/actions'
import type {ErrorEntry, SuccessEntry} from '@/state/requests/createSlice'
import {CANCELLED} from '@/state/requests/promises'
import {useAsyncActionDispatcher} from '@/state/requests/useAsyncActionDispatcher'
import {useOutcome} from '@/state/requests/useOutcome'

import {AppleSignIn} from './AppleSignIn'
import {FacebookSignIn} from './FacebookSignIn'
import {GoogleSignIn} from './GoogleSignIn'
import type {ProviderIdentity} from './ProviderSignIn'

interface OAuthSignInFormProps {
  onBegin: () => void
  onSubmitSuccess: (success: SuccessEntry<SignInAnswer>) => void
  onSubmitError: (error: ErrorEntry) => void
  /** The provider knows the user, but they have no account yet. */
  onNewcomer: (identity: ProviderIdentity) => void
}

/** Signs in with an identity that the user has elsewhere. Nothing else can be done from the press to the answer. */
export function OAuthSignInForm({
  onBegin,
  onSubmitSuccess,
  onSubmitError,
  onNewcomer,
}: OAuthSignInFormProps) {
  const latestIdentity = useRef<ProviderIdentity>(null)
  const [isAtProvider, setIsAtProvider] = useState(false)
  const [request, [authenticate]] = useAsyncActionDispatcher('authentication', authenticateViaOAuth)
  useBusyOverlay(isAtProvider || request.isLoading)
  useOutcome(request, {
    onSuccess: onSubmitSuccess,
    onError(error) {
      if (error.response?.status === 404 && latestIdentity.current) {
        onNewcomer(latestIdentity.current)
      } else onSubmitError(error)
    },
    onAbort: action => onSubmitError({action, message: CANCELLED}),
  })

  const provider = {
    onBegin() {
      setIsAtProvider(true)
      onBegin()
    },
    onSuccess(identity: ProviderIdentity) {
      latestIdentity.current = identity
      authenticate(identity.oauthProvider, identity.userData)
      setIsAtProvider(false)
    },
    onError(error: ErrorEntry) {
      setIsAtProvider(false)
      onSubmitError(error)
    },
  }
  const buttons = [
    isIOS() && <AppleSignIn key="apple" {...provider} />,
    google.isSetUp(DEFAULT_CONFIGURATION) && <GoogleSignIn key="google" {...provider} />,
    facebook.isSetUp && <FacebookSignIn key="facebook" {...provider} />,
  ].filter(Boolean)
  if (buttons.length === 0) return null
  return (
    <View style={styles.providers}>
      <Text style={styles.orContinue}>Or continue with</Text>
      <View style={styles.row}>{buttons}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  providers: {alignItems: 'center', marginVertical: 20},
  orContinue: {marginBottom: 15},
  row: {flexDirection: 'row', marginBottom: 15},
})
