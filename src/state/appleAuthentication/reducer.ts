import type {AppleIdentity} from '@/platform/identityProviders/identityProviders.types'

import type {StatusAction} from '../requests/actions'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {SIGN_IN_WITH_APPLE} from './actions'

interface AppleUser {
  identityToken?: string
  authorizationCode?: string
  /** Apple sends the name with the very first sign-in only. */
  fullName: {givenName?: string; familyName?: string}
}

type AppleAuthenticationState = RequestState<AppleUser>

export const appleAuthenticationReducer: SliceReducer<AppleAuthenticationState> = createSlice({
  initialState: {data: null, ...noRequests},
  fetches: {
    [SIGN_IN_WITH_APPLE]: ({data}, {payload}: StatusAction<AppleIdentity>): AppleUser => {
      const {id_token, code, user} = payload!
      return {
        ...data,
        identityToken: id_token,
        authorizationCode: code,
        fullName: {givenName: user?.name?.firstName, familyName: user?.name?.lastName},
      }
    },
  },
})
