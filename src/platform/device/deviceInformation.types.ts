export interface DeviceInformation {
  /** The version and build number of the installed application. */
  version: string
  buildNumber: string
  applicationIdentifier: string
  /** Identifies this phone among the user's phones, for as long as the application is installed. */
  uniqueId: string
  systemName: 'ios' | 'android'
  /** The version of iOS, such as "18.0", or the number of Android's interface level. */
  systemVersion: string | number
  isTablet: boolean
  /** Where the user lives by the settings of the device, such as "IN", if they say so. */
  region: string | undefined
}
