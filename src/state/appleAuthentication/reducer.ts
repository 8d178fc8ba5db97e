import {success} from '../requests/actions'
import {on} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {signInWithApple} from './actions'

interface AppleUser {
  identityToken?: string
  authorizationCode?: string
  /** Apple sends the name with the very first sign-in only. */
  fullName: {givenName?: string; familyName?: string}
}

type AppleAuthenticationState = RequestState<AppleUser>

export const appleAuthenticationReducer: SliceReducer<AppleAuthenticationState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [signInWithApple],
  cases: [
    on(success(signInWithApple), (state, {id_token, code, user}) => ({
      ...state,
      data: {
        identityToken: id_token,
        authorizationCode: code,
        fullName: {givenName: user?.name?.firstName, familyName: user?.name?.lastName},
      },
    })),
  ],
})
