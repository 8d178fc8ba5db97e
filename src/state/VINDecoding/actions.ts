import {createPlainAction, type RequestMeta} from '../requests/actions'
import {createEmptyAction} from '../requests/createSlice'
import {path} from '../requests/path'

export const DECODE = 'VINDecoding/DECODE'
/** Asks which vehicle a VIN stands for. Fails with status 409 when it is registered already. Only the VIN that
 * was asked for last is of interest: `abort(DECODE)` ends the request for it. */
export const decode = createPlainAction(
  DECODE,
  (vin: string, _meta: RequestMeta = {}) => ({
    request: {url: path`/vehicles/decoder/${vin}`},
  }),
  (vin, meta = {}) => ({vin, requestTaskIdentifier: DECODE, ...meta}),
)

export const empty = createEmptyAction(DECODE)
