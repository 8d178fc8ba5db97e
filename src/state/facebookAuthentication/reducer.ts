import type {FacebookLogin} from '@/platform/identityProviders/identityProviders.types'

import type {StatusAction} from '../requests/actions'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {GET_ACCESS_FACEBOOK_TOKEN, SIGN_IN_WITH_FACEBOOK} from './actions'

type FacebookSession = Partial<FacebookLogin> & {accessToken?: string}

type FacebookAuthenticationState = RequestState<FacebookSession>

const merge = ({data}: FacebookAuthenticationState, {payload}: StatusAction<FacebookSession>) => ({
  ...data,
  ...payload,
})

export const facebookAuthenticationReducer: SliceReducer<FacebookAuthenticationState> = createSlice(
  {
    initialState: {data: null, ...noRequests},
    fetches: {[SIGN_IN_WITH_FACEBOOK]: merge, [GET_ACCESS_FACEBOOK_TOKEN]: merge},
  },
)
