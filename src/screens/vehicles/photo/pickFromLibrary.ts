import {isIOS} from '@/platform/device/operatingSystem'
import {showAlert} from '@/platform/dialogs/dialogs'
import {externalApps} from '@/platform/externalApps/externalApps'
import {photoLibrary} from '@/platform/photos/photoLibrary'

/** Returns the local address of the photo, or null if the user has selected none. `onOpen` is called when the
 * library is about to open. */
export async function pickFromLibrary(
  vehicleId: string,
  onOpen: () => void,
): Promise<string | null> {
  // Android's library only returns the selected photo, and needs no permission.
  if (isIOS() && (await photoLibrary.requestPermission()) !== 'granted') {
    showAlert('Photo Access Not Allowed', 'Allow photos permission in your device settings.', [
      {text: 'Settings', onPress: () => void externalApps.openSettings()},
      {text: 'OK'},
    ])
    return null
  }
  onOpen()
  return photoLibrary.pick(vehicleId)
}
