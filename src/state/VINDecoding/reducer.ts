import {pick} from 'es-toolkit'

import {success} from '../requests/actions'
import {on} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {decode, empty, type VinDecodingResult} from './actions'

export const vinDecodingReducer: SliceReducer<RequestState<VinDecodingResult>> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [decode],
  cases: [
    on(success(decode), (state, {data}, {meta: {vin}}) => ({
      ...state,
      data: {...pick(data, ['model', 'bodyType', 'standardEngine']), vin},
    })),
    on(empty, state => ({...state, data: null})),
  ],
})
