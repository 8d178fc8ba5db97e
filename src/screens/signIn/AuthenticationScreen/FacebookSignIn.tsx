/*
 * Signs in at Facebook in three chained steps and hands the resulting identity to the parent. A
 * press starts the login, its success reads the token, and the token's success requests the
 * profile. A failure at any step goes to `onError` and the next step is not started. The results
 * are collected from the store at the end, not passed from step to step.
 */
import {useStore} from 'react-redux'

import {FacebookMark} from '@/images/makersMarks'
import {getFacebookAccessToken, signInWithFacebook} from '@/state/facebookAuthentication/actions'
import {performGraphRequest} from '@/state/facebookGraph/actions'
import {useAsyncActionDispatcher} from '@/state/requests/useAsyncActionDispatcher'
import {useOutcome} from '@/state/requests/useOutcome'
import type {RootState} from '@/state/rootReducer'

import {afterProviderDialog} from './afterProviderDialog'
import {ProviderButton} from './ProviderButton'
import type {ProviderSignInProps} from './ProviderSignIn'

/** Facebook tells who has signed in only to those who ask: first for a token, then for the profile. */
export function FacebookSignIn({onBegin, onSuccess, onError}: ProviderSignInProps) {
  const store = useStore<RootState>()
  const [login, [signIn]] = useAsyncActionDispatcher('facebookAuthentication', signInWithFacebook)
  const [token, [readToken]] = useAsyncActionDispatcher(
    'facebookAuthentication',
    getFacebookAccessToken,
  )
  const [profile, [readProfile]] = useAsyncActionDispatcher('facebookGraph', performGraphRequest)

  // The token is not read directly but through `afterProviderDialog`, as in the Google button.
  useOutcome(login, {onSuccess: () => afterProviderDialog(readToken), onError})
  useOutcome(token, {
    onSuccess: () => readProfile('/me?fields=email,first_name,last_name'),
    onError,
  })
  useOutcome(profile, {
    onSuccess() {
      // Read when the profile has arrived, because values captured during a render could be older
      // than the answers. A missing slice value gives undefined fields instead of an exception.
      const {facebookAuthentication, facebookGraph} = store.getState()
      onSuccess({
        oauthProvider: 'facebook',
        userData: {
          userType: 'facebookUser',
          accessToken: facebookAuthentication.data?.accessToken,
          firstName: facebookGraph.data?.first_name,
          lastName: facebookGraph.data?.last_name,
          email: facebookGraph.data?.email,
        },
      })
    },
    onError,
  })

  return (
    <ProviderButton
      name="Facebook"
      onPress={() => {
        // The parent hears of the attempt before the login starts.
        onBegin()
        signIn()
      }}
    >
      <FacebookMark size={23} />
    </ProviderButton>
  )
}
