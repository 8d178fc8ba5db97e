/*
 * Offers the providers that are set up and carries a sign-in from the press to the result.
 * `identify` first finds out who the user is at the provider, then that identity is sent to the
 * server. Depending on the answer, the parent gets a signed-in user, an error, or the identity of
 * somebody without an account. Both steps run inside one `run`, with the same `request` function.
 */
import {StyleSheet, View} from 'react-native'
import {useStore} from 'react-redux'

import {useBusyOverlay} from '@/components/Loading/useBusyOverlay'
import {Text} from '@/components/Text/Text'
import {AppleMark, FacebookMark, GoogleMark} from '@/images/makersMarks'
import {isIOS} from '@/platform/device/operatingSystem'
import {facebook} from '@/platform/identityProviders/facebook'
import {google} from '@/platform/identityProviders/google'
import {
  authenticateViaOAuth,
  type OAuthProvider,
  type SignInAnswer,
} from '@/state/authentication/actions'
import {DEFAULT_CONFIGURATION} from '@/state/googleAuthentication/actions'
import type {RequestErrorPayload} from '@/state/requests/actions'
import {useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'
import {useTheme} from '@/themes/useTheme'

import {identify, type ProviderIdentity} from './identify'
import {ProviderButton} from './ProviderButton'

/**
 * After `onBegin`, an attempt ends in at most one of the other three callbacks.
 */
interface OAuthSignInFormProps {
  onBegin: () => void
  onSubmitSuccess: (answer: SignInAnswer) => void
  onSubmitError: (error: RequestErrorPayload) => void
  /** Called when the provider has identified the user, but he has no account yet. */
  onNewcomer: (identity: ProviderIdentity) => void
}

/** Signs in with an account at a provider. The screen is blocked until the answer. */
export function OAuthSignInForm({
  onBegin,
  onSubmitSuccess,
  onSubmitError,
  onNewcomer,
}: OAuthSignInFormProps) {
  const theme = useTheme()
  const {getState} = useStore<RootState>()
  // `run` takes the whole sequence, and `isSending` drives the overlay.
  const {run, isSending} = useRequest()
  useBusyOverlay(isSending)

  const signInWith = (oauthProvider: OAuthProvider) => {
    // Comes before any request, so the parent can prepare for a new attempt.
    onBegin()
    run(async request => {
      // `getState` is passed instead of a state, so that `identify` can read values that change
      // while it is running.
      const identified = await identify[oauthProvider](request, getState)
      // Without an identity there is nothing to send to the server, so the attempt ends here.
      if ('error' in identified) return onSubmitError(identified.error)
      // Built before the request because `onNewcomer` needs the same identity if the server does
      // not know the user.
      const identity = {oauthProvider, userData: identified.user}
      const outcome = await request(authenticateViaOAuth(oauthProvider, identity.userData))
      // An outcome that is neither a success nor an error calls nothing.
      if (outcome.kind === 'success') onSubmitSuccess(outcome.success.data)
      else if (outcome.kind === 'error') {
        // Only a 404 counts as a missing account. A failure without a response, such as a lost
        // connection, compares undefined with 404 and therefore goes to `onSubmitError`.
        const isNewcomer = outcome.error.response?.status === 404
        if (isNewcomer) onNewcomer(identity)
        else onSubmitError(outcome.error)
      }
    })
  }
  const hasGoogle = google.isSetUp(DEFAULT_CONFIGURATION)
  // Without this, the heading would stand above an empty row. On iOS the Apple button is there in
  // any case, so the section is shown even if neither of the others is set up.
  if (!isIOS() && !hasGoogle && !facebook.isSetUp) return null
  return (
    <View style={styles.providers}>
      <Text style={styles.orContinue}>Or continue with</Text>
      <View style={styles.row}>
        {isIOS() && (
          <ProviderButton name="Apple" onPress={() => signInWith('apple')}>
            <View style={styles.appleMark}>
              <AppleMark size={22} color={theme['icon/alerts']} />
            </View>
          </ProviderButton>
        )}
        {hasGoogle && (
          <ProviderButton name="Google" onPress={() => signInWith('google')}>
            <GoogleMark size={22} />
          </ProviderButton>
        )}
        {facebook.isSetUp && (
          <ProviderButton name="Facebook" onPress={() => signInWith('facebook')}>
            <FacebookMark size={23} />
          </ProviderButton>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  providers: {alignItems: 'center', marginVertical: 20},
  orContinue: {marginBottom: 15},
  row: {flexDirection: 'row', marginBottom: 15},
  appleMark: {marginTop: -2},
})
