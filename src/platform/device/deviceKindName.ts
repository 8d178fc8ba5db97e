import {deviceInformation} from './deviceInformation'
import {isIOS} from './operatingSystem'

/** As it stands within a sentence. */
export function getDeviceKindName() {
  if (isIOS()) return deviceInformation.isTablet ? 'iPad' : 'iPhone'
  return deviceInformation.isTablet ? 'tablet' : 'phone'
}
