import type {OAuthProvider, OAuthUser} from '@/state/authentication/actions'
import type {ErrorEntry} from '@/state/requests/createSlice'

/** Who somebody is to one of the providers. */
export interface ProviderIdentity {
  oauthProvider: OAuthProvider
  userData: OAuthUser
}

/** What the button of every provider is given. */
export interface ProviderSignInProps {
  onBegin: () => void
  onSuccess: (identity: ProviderIdentity) => void
  onError: (error: ErrorEntry) => void
}
