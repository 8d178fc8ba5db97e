import {StyleSheet, View} from 'react-native'
import {useStore} from 'react-redux'

import {useBusyOverlay} from '@/components/Loading/useBusyOverlay'
import {AppleMark, FacebookMark, GoogleMark} from '@/images/makersMarks'
import {isIOS} from '@/platform/device/operatingSystem'
import {
  authenticateViaOAuth,
  type OAuthProvider,
  type SignInAnswer,
} from '@/state/authentication/actions'
import type {RequestErrorPayload} from '@/state/requests/actions'
import type {SuccessEntry} from '@/state/requests/createSlice'
import {CANCELLED} from '@/state/requests/promises'
import {useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'
import {useTheme} from '@/themes/useTheme'

import {identify, type ProviderIdentity} from './identify'
import {ProviderButton} from './ProviderButton'

interface OAuthSignInFormProps {
  onBegin: () => void
  onSubmitSuccess: (success: SuccessEntry<SignInAnswer>) => void
  onSubmitError: (error: RequestErrorPayload) => void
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
  const theme = useTheme()
  const {getState} = useStore<RootState>()
  const {run, isSending} = useRequest()
  useBusyOverlay(isSending)

  const signInWith = (oauthProvider: OAuthProvider) => {
    onBegin()
    run(async request => {
      const {success: user, error: failure} = await identify[oauthProvider](request, getState)
      if (!user?.data) return onSubmitError(failure ?? {message: CANCELLED})
      const identity = {oauthProvider, userData: user.data}
      const {success, error} = await request<SignInAnswer>(
        authenticateViaOAuth(oauthProvider, identity.userData),
      )
      if (success) onSubmitSuccess(success)
      else if (error?.response?.status === 404) onNewcomer(identity)
      else onSubmitError(error ?? {message: CANCELLED})
    })
  }
  return (
    <View style={styles.row}>
      {isIOS() && (
        <ProviderButton name="Apple" onPress={() => signInWith('apple')}>
          <View style={styles.appleMark}>
            <AppleMark size={22} color={theme['icon/alerts']} />
          </View>
        </ProviderButton>
      )}
      <ProviderButton name="Google" onPress={() => signInWith('google')}>
        <GoogleMark size={22} />
      </ProviderButton>
      <ProviderButton name="Facebook" onPress={() => signInWith('facebook')}>
        <FacebookMark size={23} />
      </ProviderButton>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', marginBottom: 15},
  appleMark: {marginTop: -2},
})
