import {pick} from 'es-toolkit'

import type {ResponsePayload, StatusAction} from '../requests/actions'
import {createSlice, noRequests, type RequestState} from '../requests/createSlice'
import type {VehicleDocument} from '../vehicles/vehicleDocument'
import {DECODE} from './actions'

/** What a VIN tells of its vehicle; any of it may be unknown. */
export type VinDecodingResult = Pick<
  VehicleDocument,
  'vin' | 'model' | 'bodyType' | 'standardEngine'
>

export const vinDecodingReducer = createSlice<RequestState<VinDecodingResult>>({
  initialState: {data: null, ...noRequests},
  fetches: {
    [DECODE]: (_, {payload}: StatusAction<ResponsePayload<VinDecodingResult>>) =>
      pick(payload!.data, ['vin', 'model', 'bodyType', 'standardEngine']),
  },
})
