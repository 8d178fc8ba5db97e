import {showAlert} from '@/platform/dialogs/dialogs'
import type {AlertButton} from '@/platform/dialogs/dialogs.types'
import type {RequestErrorPayload} from '@/state/requests/actions'
import {hasRecordGone} from '@/state/requests/errorPayload'

interface ConditionalVehicleErrorAlertOptions {
  responseError?: RequestErrorPayload
  title?: string
  message?: string
  buttonText?: string
  buttonStyle?: AlertButton['style']
  pressHandler?: () => void
}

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
  if (hasRecordGone(responseError)) return
  showAlert(title, message, [{text: buttonText, style: buttonStyle, onPress: pressHandler}])
}
