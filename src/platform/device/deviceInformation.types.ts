export interface DeviceInformation {
  /** The version and build number of the installed application. */
  version: string
  buildNumber: string
  applicationIdentifier: string
  /** Tells this phone from the user's others, for as long as the application is installed. */
  uniqueId: string
  systemName: 'ios' | 'android'
  /** The version of iOS as a text, of Android as the number of its interface level. */
  systemVersion: string
  isTablet: boolean
}
