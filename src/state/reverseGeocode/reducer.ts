import {LOGOUT} from '../authentication/actions'
import {type ResponsePayload, type StatusAction, success} from '../requests/actions'
import {
  createSlice,
  noRequests,
  type RequestLists,
  type SliceReducer,
} from '../requests/createSlice'
import type {Coordinate} from '../vehicles/vehicle'
import {type AddressToFind, GET_ADDRESS_FROM_COORDINATE} from './actions'

interface ReverseGeocodeState extends RequestLists {
  /** By `cacheKey`, then by coordinate. */
  data: Readonly<Record<string, Readonly<Record<string, string>>>>
}

export const reverseGeocodeReducer: SliceReducer<ReverseGeocodeState> = createSlice({
  initialState: {data: {}, ...noRequests},
  requests: [GET_ADDRESS_FROM_COORDINATE],
  cases: {
    [success(GET_ADDRESS_FROM_COORDINATE)]: (
      state,
      {data: address}: ResponsePayload<string>,
      {meta}: StatusAction<unknown, AddressToFind>,
    ) => ({
      ...state,
      data: {...state.data, [meta!.cacheKey]: {[toCoordinateKey(meta!)]: address}},
    }),
  },
  resetOn: LOGOUT,
})

export const toCoordinateKey = ({latitude, longitude}: Coordinate) => `${latitude}, ${longitude}`
