import {deviceInformation} from '@/platform/device/deviceInformation'

/** Under this name the service keeps the public key of this phone. */
export const biometricDeviceId = () =>
  `${deviceInformation.applicationIdentifier}-${deviceInformation.uniqueId}`
