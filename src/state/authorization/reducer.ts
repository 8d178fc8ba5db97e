import {LOGGED_OUT} from '../authentication/actions'
import {type Action, aborted, error, success} from '../requests/actions'
import {on, sets} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {type AuthToken, setRemovedVehicleDisplayName, setToken, userAuthorization} from './actions'

interface AuthorizationState {
  /** The session token; null when signed out. */
  data: AuthToken | null
  /** True while the authorization is renewed: vehicles are not fetched meanwhile. */
  isAuthorizing: boolean
  /** The user-authorization request that `isAuthorizing` stands for. Not persisted. */
  newestAuthorization: Action | null
  removedVehicleDisplayName: string | null
}

const signedOut: AuthorizationState = {
  data: null,
  isAuthorizing: false,
  newestAuthorization: null,
  removedVehicleDisplayName: null,
}

export const authorizationReducer: SliceReducer<AuthorizationState> = createSlice({
  initialState: signedOut,
  cases: [
    sets(setRemovedVehicleDisplayName, 'removedVehicleDisplayName'),
    on(setToken, (state, data) => ({...state, data, isAuthorizing: false})),
    on(userAuthorization, (state, _, action) => ({
      ...state,
      isAuthorizing: true,
      newestAuthorization: action,
    })),
    // The abort of a replaced request comes after its successor was sent, and must not end the waiting for that one.
    on(
      [success(userAuthorization), error(userAuthorization), aborted(userAuthorization)],
      (state, _, {meta}) =>
        meta.action === state.newestAuthorization
          ? {...state, isAuthorizing: false, newestAuthorization: null}
          : state,
    ),
  ],
  resetOn: LOGGED_OUT,
})
