import {LOGGED_OUT} from '../authentication/actions'
import {type ChangedBy, changeEach} from '../requests/change'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {
  CLEAR_MAKER_OAUTH_REQUEST,
  CREATE_MAKER_DEVICES,
  type createMakerDevices,
  type MakerOAuthRequest,
  type OAuthClient,
  SET_MAKER_OAUTH_REQUEST,
  UPDATE_MAKER_OAUTH_CLIENT,
} from './actions'

type MakerOAuthRequestState = RequestState<MakerOAuthRequest>

const nothingAsked: MakerOAuthRequestState = {data: null, ...noRequests}

export const makerOAuthRequestReducer: SliceReducer<MakerOAuthRequestState> = createSlice({
  initialState: nothingAsked,
  requests: [CREATE_MAKER_DEVICES],
  cases: {
    [SET_MAKER_OAUTH_REQUEST]: (state, {imei, oauthClients, vehicleId}: MakerOAuthRequest) => ({
      ...state,
      data: {
        imei,
        // Access is never granted by the message itself, only by the user.
        oauthClients: oauthClients.map(client => ({...client, authorized: false})),
        vehicleId,
      },
    }),
    [UPDATE_MAKER_OAUTH_CLIENT]: (state, changed: OAuthClient) => withClient(state, changed),
    [CREATE_MAKER_DEVICES]: changeEach((state, {_id}: ChangedBy<typeof createMakerDevices>) =>
      withClient(state, {_id, isGranted: true}),
    ),
    [CLEAR_MAKER_OAUTH_REQUEST]: () => nothingAsked,
  },
  resetOn: LOGGED_OUT,
})

const withClient = (
  state: MakerOAuthRequestState,
  changed: Pick<OAuthClient, '_id'> & Partial<OAuthClient>,
): MakerOAuthRequestState =>
  state.data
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
