import {
  either,
  flag,
  latitude,
  longitude,
  moment,
  needed,
  number,
  oneOf,
  or,
  type Read,
  record,
  text,
} from '../readers'
import {createPlainAction} from '../requests/actions'
import {inOneBatch} from '../requests/batch'
import {path} from '../requests/path'

/** The state of a device by its last report. */
const report = {
  isHealthy: or(flag, false),
  lastCheckIn: moment,
  location: record({address: text, lat: latitude, lon: longitude}),
  /** The strength of its signal, in dBm. */
  rssi: number,
}
const DeviceReport = record(report)

const imei = needed(text)

/** A device may not have reported yet. */
export const DeviceHealth = either(
  record({imei, notFound: needed(oneOf([true]))}),
  record({imei, notFound: (): undefined => undefined, ...report}),
)
export type DeviceHealth = Read<typeof DeviceHealth>

const healthUrl = (imei: string) => path`/device-health/${imei}`

export const isAnswer = (status: number) => status < 400 || status === 404

export const FETCH_DEVICE_HEALTH = 'deviceHealth/FETCH_DEVICE_HEALTH'
export const fetchDeviceHealth = createPlainAction(
  FETCH_DEVICE_HEALTH,
  ({imei}: {imei: string}) => ({
    request: {url: healthUrl(imei), validateStatus: isAnswer, answer: DeviceReport},
  }),
  ({imei}) => ({imei}),
)

export const BULK_FETCH_DEVICE_HEALTH = 'deviceHealth/BULK_FETCH_DEVICE_HEALTH'
/** Replaces all stored records. */
export const bulkFetchDeviceHealth = createPlainAction(
  BULK_FETCH_DEVICE_HEALTH,
  (imeis: readonly string[]) => ({
    request: {
      ...inOneBatch(imeis.map(imei => fetchDeviceHealth({imei}))),
      batchValidateStatus: isAnswer,
    },
  }),
  imeis => ({imeis}),
)
