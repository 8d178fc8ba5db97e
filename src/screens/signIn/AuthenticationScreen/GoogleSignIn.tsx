/*
 * Signs in at Google in a single step: a press starts the login, and its success leads through
 * `afterProviderDialog` to `handUp`, which builds the identity from the store. No further request
 * is needed, because the login data already holds both the token and the user.
 */
import {useStore} from 'react-redux'

import {GoogleMark} from '@/images/makersMarks'
import {signInWithGoogle} from '@/state/googleAuthentication/actions'
import {useAsyncActionDispatcher} from '@/state/requests/useAsyncActionDispatcher'
import {useOutcome} from '@/state/requests/useOutcome'
import type {RootState} from '@/state/rootReducer'

import {afterProviderDialog} from './afterProviderDialog'
import {ProviderButton} from './ProviderButton'
import type {ProviderSignInProps} from './ProviderSignIn'

export function GoogleSignIn({onBegin, onSuccess, onError}: ProviderSignInProps) {
  const store = useStore<RootState>()
  const [login, [signIn]] = useAsyncActionDispatcher('googleAuthentication', signInWithGoogle)

  const handUp = () => {
    // The empty object keeps the destructuring from throwing when there is no data.
    const {idToken, user} = store.getState().googleAuthentication.data ?? {}
    // Null names and tokens become undefined: a `givenName` of null arrives as a `firstName` of
    // undefined.
    onSuccess({
      oauthProvider: 'google',
      userData: {
        userType: 'googleUser',
        idToken: idToken ?? undefined,
        firstName: user?.givenName ?? undefined,
        lastName: user?.familyName ?? undefined,
        email: user?.email,
      },
    })
  }
  useOutcome(login, {onSuccess: () => afterProviderDialog(handUp), onError})

  return (
    <ProviderButton
      name="Google"
      onPress={() => {
        onBegin()
        signIn()
      }}
    >
      <GoogleMark size={22} />
    </ProviderButton>
  )
}
