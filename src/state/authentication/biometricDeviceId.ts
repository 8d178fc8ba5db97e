import {deviceInformation} from '@/platform/device/deviceInformation'

/** The id under which the service stores the public key of this phone. */
export const biometricDeviceId = () =>
  `${deviceInformation.applicationIdentifier}-${deviceInformation.uniqueId}`
