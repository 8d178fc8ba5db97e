import {isIOS} from '@/platform/device/operatingSystem'
import {showAlert} from '@/platform/dialogs/dialogs'
import {opening} from '@/platform/opening/opening'
import {pickPhoto, requestPhotoPermission} from '@/platform/photos/photoLibrary'

/** Answers with the local address of the photo, or null when the user picked none. `onOpen` is called when
 * nothing keeps the library from opening any more. */
export async function pickFromLibrary(onOpen: () => void): Promise<string | null> {
  // Android's library hands out the picked photo only, and asks for nothing.
  if (isIOS() && (await requestPhotoPermission()) !== 'granted') {
    showAlert('Photo Access Not Allowed', 'Allow photos permission in your device settings.', [
      {text: 'Settings', onPress: () => void opening.openSettings()},
      {text: 'OK'},
    ])
    return null
  }
  onOpen()
  return pickPhoto()
}
