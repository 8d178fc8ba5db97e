import {omitBy} from 'es-toolkit'
import {View} from 'react-native'
import {useStore} from 'react-redux'

import {AppleMark} from '@/images/makersMarks'
import {deviceInformation} from '@/platform/device/deviceInformation'
import {signInWithApple} from '@/state/appleAuthentication/actions'
import {readEmailClaim} from '@/state/authorization/readEmailClaim'
import {useAsyncActionDispatcher} from '@/state/requests/useAsyncActionDispatcher'
import {useOutcome} from '@/state/requests/useOutcome'
import type {RootState} from '@/state/rootReducer'
import {useTheme} from '@/themes/useTheme'

import {ProviderButton} from './ProviderButton'
import type {ProviderSignInProps} from './ProviderSignIn'

export function AppleSignIn({onBegin, onSuccess, onError}: ProviderSignInProps) {
  const theme = useTheme()
  const store = useStore<RootState>()
  const [login, [signIn]] = useAsyncActionDispatcher('appleAuthentication', signInWithApple)
  useOutcome(login, {
    onSuccess() {
      const {identityToken, authorizationCode, fullName} =
        store.getState().appleAuthentication.data ?? {}
      // Apple tells little, and the name only once: what it leaves out must not replace what is known.
      const told = omitBy(
        {
          idToken: identityToken,
          authorizationCode,
          firstName: fullName?.givenName,
          lastName: fullName?.familyName,
          email: readEmailClaim(identityToken),
        },
        value => !value,
      )
      onSuccess({
        oauthProvider: 'apple',
        userData: {
          ...told,
          userType: 'appleUser',
          clientId: deviceInformation.applicationIdentifier,
        },
      })
    },
    onError,
  })

  return (
    <ProviderButton
      name="Apple"
      onPress={() => {
        onBegin()
        signIn()
      }}
    >
      <View style={{marginTop: -2}}>
        <AppleMark size={22} color={theme['icon/alerts']} />
      </View>
    </ProviderButton>
  )
}
