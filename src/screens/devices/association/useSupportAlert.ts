import {useDispatch} from 'react-redux'

import {showAlert} from '@/platform/dialogs/dialogs'
import {displayMessageComposerWithInitialMessage} from '@/state/intercom/actions'

interface DeviceInTrouble {
  /** As far as the user has named it. */
  imei: string
  vehicleId: string
  /** What the service has answered, if it did. */
  status?: number
}

/** Offers to write to the support team about a device that cannot be added. */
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

/** The first words of the message, so that the team can act without asking. */
function deviceSupportMessage({imei, status, vehicleId}: DeviceInTrouble) {
  const device = [imei, vehicleId, status].filter(Boolean).join(' | ')
  return `[${device}]
Click “Send” below to share these detail with us.

Use the space below to add any additional information you think may help us ⬇️⬇️⬇️


`
}
