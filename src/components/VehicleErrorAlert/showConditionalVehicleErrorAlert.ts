import {showAlert} from '@/platform/dialogs/dialogs'
import type {AlertButton} from '@/platform/dialogs/dialogs.types'
import type {RequestErrorPayload} from '@/state/requests/actions'

interface ConditionalVehicleErrorAlertOptions {
  responseError?: RequestErrorPayload
  title?: string
  message?: string
  buttonText?: string
  buttonStyle?: AlertButton['style']
  pressHandler?: () => void
}

/** The service's reason for refusing a vehicle that no longer belongs to the user. */
const VEHICLE_NOT_FOUND = 'VEHICLE_NOT_FOUND'

/** Shows an alert when a request about a vehicle has failed, unless the vehicle is gone: another alert reports
 * that. */
export function showConditionalVehicleErrorAlert({
  responseError,
  title = 'Oops!',
  message = 'An error has occurred. Please try again.',
  buttonText = 'OK',
  buttonStyle,
  pressHandler,
}: ConditionalVehicleErrorAlertOptions) {
  if (isVehicleGone(responseError?.response)) return
  showAlert(title, message, [{text: buttonText, style: buttonStyle, onPress: pressHandler}])
}

function isVehicleGone(response: RequestErrorPayload['response']) {
  if (response?.status === 404) return true
  const {data} = response ?? {}
  const reason = typeof data === 'object' && data && 'reason' in data ? data.reason : undefined
  return response?.status === 403 && reason === VEHICLE_NOT_FOUND
}
