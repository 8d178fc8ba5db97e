import {LOGGED_OUT} from '../authentication/actions'
import {type Action, aborted, error, type StatusAction, success} from '../requests/actions'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {
  type AuthToken,
  SET_REMOVED_VEHICLE_DISPLAY_NAME,
  SET_SHOW_GLOBAL_401_RESPONSE_ALERT,
  SET_TOKEN,
  USER_AUTHORIZATION,
} from './actions'

interface AuthorizationState {
  /** The session token; null when signed out. */
  data: AuthToken | null
  /** True while the authorization is renewed: vehicles are not fetched meanwhile. */
  isAuthorizing: boolean
  /** The user-authorization request that `isAuthorizing` stands for. Not persisted. */
  newestAuthorization: Action | null
  removedVehicleDisplayName: string | null
  showGlobal401ResponseAlert: boolean
  /** Whether the user has read that the session has expired. He may still stay in a form. */
  isExpiryRead: boolean
}

const signedOut: AuthorizationState = {
  data: null,
  isAuthorizing: false,
  newestAuthorization: null,
  removedVehicleDisplayName: null,
  showGlobal401ResponseAlert: false,
  isExpiryRead: false,
}

// The abort of a replaced request comes after its successor was sent, and must not end the waiting for that
// one.
const endAuthorization = (state: AuthorizationState, _: unknown, action: StatusAction) =>
  action.meta?.action === state.newestAuthorization
    ? {...state, isAuthorizing: false, newestAuthorization: null}
    : state

export const authorizationReducer: SliceReducer<AuthorizationState> = createSlice({
  initialState: signedOut,
  sets: {
    [SET_REMOVED_VEHICLE_DISPLAY_NAME]: 'removedVehicleDisplayName',
  },
  cases: {
    [SET_SHOW_GLOBAL_401_RESPONSE_ALERT]: (state, isShown: boolean) => ({
      ...state,
      showGlobal401ResponseAlert: isShown,
      isExpiryRead: state.isExpiryRead || !isShown,
    }),
    [SET_TOKEN]: (state, data: AuthToken) => ({...state, data, isAuthorizing: false}),
    [USER_AUTHORIZATION]: (state, _, action) => ({
      ...state,
      isAuthorizing: true,
      newestAuthorization: action,
    }),
    [success(USER_AUTHORIZATION)]: endAuthorization,
    [error(USER_AUTHORIZATION)]: endAuthorization,
    [aborted(USER_AUTHORIZATION)]: endAuthorization,
  },
  resetOn: LOGGED_OUT,
})
