import {useRef} from 'react'

import {showAlert} from '@/platform/dialogs/dialogs'
import type {RequestErrorPayload} from '@/state/requests/actions'

import {needsSupport, type Refusal, toRefusal} from './refusals'
import {useSupportAlert} from './useSupportAlert'

interface RefusedDevice {
  /** The entered digits. */
  imei: string
  vehicleId: string
  /** Called when several devices have the same last digits. */
  onFullNumberNeeded?: () => void
}

/** Returns the function that explains why the device was not assigned. After some refusals it offers the
 * support team's help. */
export function useRefusalAlerts() {
  const showSupportAlert = useSupportAlert()
  const refusals = useRef<readonly Refusal[]>([])
  return (error: RequestErrorPayload, {imei, onFullNumberNeeded, vehicleId}: RefusedDevice) => {
    const refusal = toRefusal(error)
    refusals.current = [...refusals.current, refusal]
    if (needsSupport(refusals.current)) {
      const message =
        refusal === 'notFound'
          ? `Device ${imei} not found, please contact support below.`
          : `We are unable to activate this device ${imei}. Please contact support below.`
      showSupportAlert(message, {imei, vehicleId, status: error.response?.status})
    } else if (refusal === 'notFound') {
      showAlert('Device not found', 'Device not found, please try again.')
    } else if (refusal === 'severalMatch') {
      showAlert(
        'Unable to add this device',
        'Unable to add this device, please try again with full IMEI',
      )
      onFullNumberNeeded?.()
    } else {
      showAlert('Unable to add this device', 'Unable to add this device, please try again.')
    }
  }
}
