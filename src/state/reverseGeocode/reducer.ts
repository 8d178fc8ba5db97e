import {LOGOUT} from '../authentication/actions'
import {success} from '../requests/actions'
import {on} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestLists,
  type SliceReducer,
} from '../requests/createSlice'
import type {Coordinate} from '../vehicles/vehicle'
import {getAddressFromCoordinate} from './actions'

interface ReverseGeocodeState extends RequestLists {
  /** By `cacheKey`, then by coordinate. */
  data: Readonly<Record<string, Readonly<Record<string, string>>>>
}

export const reverseGeocodeReducer: SliceReducer<ReverseGeocodeState> = createSlice({
  initialState: {data: {}, ...noRequests},
  requests: [getAddressFromCoordinate],
  cases: [
    on(success(getAddressFromCoordinate), (state, {data: address}, {meta}) => ({
      ...state,
      data: {...state.data, [meta.cacheKey]: {[toCoordinateKey(meta)]: address}},
    })),
  ],
  resetOn: LOGOUT,
})

export const toCoordinateKey = ({latitude, longitude}: Coordinate) => `${latitude}, ${longitude}`
