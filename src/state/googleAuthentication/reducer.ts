import type {GoogleUser} from '@/platform/identityProviders/identityProviders.types'

import type {StatusAction} from '../requests/actions'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {SIGN_IN_WITH_GOOGLE} from './actions'

type GoogleAuthenticationState = RequestState<GoogleUser>

export const googleAuthenticationReducer: SliceReducer<GoogleAuthenticationState> = createSlice({
  initialState: {data: null, ...noRequests},
  fetches: {
    [SIGN_IN_WITH_GOOGLE]: ({data}, {payload}: StatusAction<GoogleUser>) => ({...data, ...payload}),
  },
})
