import {isIOS} from '@/platform/device/operatingSystem'

/** Goes on once the provider's own window is out of the way: iOS shows nothing over one that is still
 * sliding out. */
export function afterProviderDialog(goOn: () => void) {
  if (isIOS()) setTimeout(goOn, 300)
  else goOn()
}
