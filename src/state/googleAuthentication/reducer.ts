import type {GoogleUser} from '@/platform/identityProviders/identityProviders.types'

import {success} from '../requests/actions'
import {on} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {signInWithGoogle} from './actions'

type GoogleAuthenticationState = RequestState<GoogleUser>

export const googleAuthenticationReducer: SliceReducer<GoogleAuthenticationState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [signInWithGoogle],
  cases: [
    on(success(signInWithGoogle), (state, user) => ({...state, data: {...state.data, ...user}})),
  ],
})
