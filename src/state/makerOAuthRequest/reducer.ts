/*
 * Holds the integrations that ask for access to a device while the user decides. A new request
 * replaces the one before, with each client unticked. Ticks and granted accesses both go through
 * `withClient`, and clearing the request or signing out ends it.
 */
import {LOGGED_OUT} from '../authentication/actions'
import {on, onEach} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {
  clearMakerOAuthRequest,
  createMakerDevices,
  type MakerOAuthRequest,
  type OAuthClient,
  setMakerOAuthRequest,
  updateMakerOAuthClient,
} from './actions'

type MakerOAuthRequestState = RequestState<MakerOAuthRequest>

const nothingAsked: MakerOAuthRequestState = {data: null, ...noRequests}

export const makerOAuthRequestReducer: SliceReducer<MakerOAuthRequestState> = createSlice({
  initialState: nothingAsked,
  requests: [createMakerDevices],
  cases: [
    on(setMakerOAuthRequest, (state, {imei, oauthClients, vehicleId}) => ({
      ...state,
      data: {
        imei,
        // Access is never granted by the message itself, only by the user.
        oauthClients: oauthClients.map(client => ({...client, authorized: false})),
        vehicleId,
      },
    })),
    on(updateMakerOAuthClient, withClient),
    onEach(createMakerDevices, (state, {_id}) => withClient(state, {_id, isGranted: true})),
    on(clearMakerOAuthRequest, () => nothingAsked),
  ],
  resetOn: LOGGED_OUT,
})

/**
 * Overwrites only the given fields, so `{_id, isGranted: true}` keeps the client's name and tick.
 * An unknown `_id` changes no client, and without a request the state is returned as it is, since
 * an answer may come after the request was cleared.
 */
function withClient(
  state: MakerOAuthRequestState,
  changed: Pick<OAuthClient, '_id'> & Partial<OAuthClient>,
): MakerOAuthRequestState {
  return state.data
    ? {
        ...state,
        data: {
          ...state.data,
          oauthClients: state.data.oauthClients.map(client =>
            client._id === changed._id ? {...client, ...changed} : client,
          ),
        },
      }
    : state
}
