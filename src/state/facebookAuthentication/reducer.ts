import type {FacebookLogin} from '@/platform/identityProviders/identityProviders.types'

import {success} from '../requests/actions'
import {on} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {getFacebookAccessToken, signInWithFacebook} from './actions'

type FacebookSession = Partial<FacebookLogin> & {accessToken?: string}

type FacebookAuthenticationState = RequestState<FacebookSession>

export const facebookAuthenticationReducer: SliceReducer<FacebookAuthenticationState> = createSlice(
  {
    initialState: {data: null, ...noRequests},
    requests: [signInWithFacebook, getFacebookAccessToken],
    cases: [
      on([success(signInWithFacebook), success(getFacebookAccessToken)], (state, session) => ({
        ...state,
        data: {...state.data, ...session},
      })),
    ],
  },
)
