import {useDispatch} from 'react-redux'

import {showAlert} from '@/platform/dialogs/dialogs'
import {displayMessageComposerWithInitialMessage} from '@/state/intercom/actions'

interface DeviceInTrouble {
  /** The entered digits. */
  imei: string
  vehicleId: string
  /** The status of the service's answer, if there was one. */
  status?: number
}

/** Offers to contact the support team about a device that cannot be added. */
export function useSupportAlert() {
  const dispatch = useDispatch()
  return (message: string, device: DeviceInTrouble, onClose?: () => void) =>
    showAlert('Oops!', message, [
      {text: 'Cancel', style: 'cancel', onPress: onClose},
      {
        text: 'Support',
        onPress() {
          dispatch(displayMessageComposerWithInitialMessage(deviceSupportMessage(device)))
          onClose?.()
        },
      },
    ])
}

/** The prefilled message, with everything that the support team needs to know. */
function deviceSupportMessage({imei, status, vehicleId}: DeviceInTrouble) {
  const device = [imei, vehicleId, status].filter(Boolean).join(' | ')
  return `[${device}]
Click “Send” below to share these detail with us.

Use the space below to add any additional information you think may help us ⬇️⬇️⬇️


`
}
