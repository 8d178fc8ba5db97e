import {pick} from 'es-toolkit'

import type {ResponsePayload, StatusAction} from '../requests/actions'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import type {VehicleDocument} from '../vehicles/vehicleDocument'
import {DECODE} from './actions'

/** What is known about a vehicle by its VIN; any field may be missing. */
export interface VinDecodingResult
  extends Pick<VehicleDocument, 'model' | 'bodyType' | 'standardEngine'> {
  /** The VIN of the request: the answer may lack it. */
  vin: string
}

export const vinDecodingReducer: SliceReducer<RequestState<VinDecodingResult>> = createSlice({
  initialState: {data: null, ...noRequests},
  fetches: {
    [DECODE]: (
      _,
      {payload, meta}: StatusAction<ResponsePayload<VinDecodingResult>, {vin: string}>,
    ): VinDecodingResult => ({
      ...pick(payload!.data, ['model', 'bodyType', 'standardEngine']),
      vin: meta!.vin,
    }),
  },
})
