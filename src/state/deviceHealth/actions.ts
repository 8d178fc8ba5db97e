import {type BatchRequestItem, createPlainAction} from '../requests/actions'
import {path} from '../requests/path'

/** The state of a device by its last report. */
interface DeviceReport {
  imei: string
  isHealthy: boolean
  lastCheckIn: string
  location?: {address: string; lat: number; lon: number}
  /** The strength of its signal, in dBm. */
  rssi?: number
  notFound?: undefined
}

/** A device may not have reported yet. */
export type DeviceHealth = DeviceReport | {imei: string; notFound: true}

const healthUrl = (imei: string) => path`/device-health/${imei}`

export const isAnswer = (status: number) => status < 400 || status === 404

export const FETCH_DEVICE_HEALTH = 'deviceHealth/FETCH_DEVICE_HEALTH'
export const fetchDeviceHealth = createPlainAction(
  FETCH_DEVICE_HEALTH,
  ({imei}: {imei: string}) => ({request: {url: healthUrl(imei), validateStatus: isAnswer}}),
  ({imei}) => ({imei}),
)

export const BULK_FETCH_DEVICE_HEALTH = 'deviceHealth/BULK_FETCH_DEVICE_HEALTH'
/** Replaces all stored records. */
export const bulkFetchDeviceHealth = createPlainAction(
  BULK_FETCH_DEVICE_HEALTH,
  (imeis: readonly string[]) => ({
    request: {
      url: '/batch',
      method: 'POST',
      data: imeis.map((imei): BatchRequestItem => ({url: healthUrl(imei), method: 'GET'})),
      batchValidateStatus: isAnswer,
    },
  }),
  imeis => ({imeis}),
)
