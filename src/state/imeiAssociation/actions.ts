import {needed, record, text} from '../readers'
import {createPlainAction} from '../requests/actions'

const foundDevice = record({imei: needed(text)})

export const DEVICE_LOOKUP_BY_IMEI_OR_SERIAL_NUMBER =
  'imeiAssociation/DEVICE_LOOKUP_BY_IMEI_OR_SERIAL_NUMBER'
/** Finds the device of a scanned number. A scanner reports the same code again and again, so further requests
 * are refused while one is running. */
export const deviceLookup = createPlainAction(
  DEVICE_LOOKUP_BY_IMEI_OR_SERIAL_NUMBER,
  ({searchString}: {searchString: string}) => ({
    request: {url: '/devices/lookup', params: {searchString}, answer: foundDevice},
  }),
  () => ({requestTaskStrategy: 'takeLeading' as const}),
)
