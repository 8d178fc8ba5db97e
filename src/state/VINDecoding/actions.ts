import {createPlainAction, type RequestMeta} from '../requests/actions'
import {createEmptyAction} from '../requests/createSlice'
import {path} from '../requests/path'

export const DECODE = 'VINDecoding/DECODE'
/** Asks which vehicle a VIN stands for. Fails with status 409 when it is registered already. */
export const decode = createPlainAction(
  DECODE,
  (vin: string, _meta: RequestMeta = {}) => ({
    request: {url: path`/vehicles/decoder/${vin}`},
  }),
  (_vin, meta = {}) => meta,
)

export const empty = createEmptyAction(DECODE)
