import {createPlainAction, type RequestMeta} from '../requests/actions'
import {createEmptyAction} from '../requests/createSlice'
import {path} from '../requests/path'

export const DECODE = 'VINDecoding/DECODE'
/** Asks which vehicle a VIN belongs to. Fails with status 409 when the VIN is already registered. A new request
 * replaces the one before, and `abort(DECODE)` ends it. */
export const decode = createPlainAction(
  DECODE,
  (vin: string, _meta: RequestMeta = {}) => ({
    request: {url: path`/vehicles/decoder/${vin}`},
  }),
  (vin, meta = {}) => ({vin, requestTaskIdentifier: DECODE, ...meta}),
)

export const empty = createEmptyAction(DECODE)
