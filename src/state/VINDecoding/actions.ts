import {number, type Read, record, text} from '../readers'
import {createPlainAction} from '../requests/actions'
import {createEmptyAction} from '../requests/createSlice'
import {path} from '../requests/path'

const DecodedVin = record({
  model: record({year: number, make: text, name: text}),
  bodyType: text,
  standardEngine: text,
})

/** What is known about a vehicle by its VIN. */
export interface VinDecodingResult extends Read<typeof DecodedVin> {
  /** The VIN of the request: the answer may lack it. */
  vin: string
}

export const DECODE = 'VINDecoding/DECODE'
/** Asks which vehicle a VIN belongs to. Fails with status 409 when the VIN is already registered. A new request
 * replaces the one before, and `abort(DECODE)` ends it. */
export const decode = createPlainAction(
  DECODE,
  (vin: string) => ({
    request: {url: path`/vehicles/decoder/${vin}`, answer: DecodedVin},
  }),
  vin => ({vin, requestTaskIdentifier: DECODE}),
)

export const empty = createEmptyAction(DECODE)
