import {getDeviceKindName} from '../device/deviceKindName'
import {showAlert} from '../dialogs/dialogs'
import {externalApps} from '../externalApps/externalApps'
import {location} from './location'

const TITLE = 'Unable to Access Location'

/** Returns whether the application may read the phone's position. Asks the user for permission, and explains
 * what else stands in the way. */
export async function checkOperatingSystemAndAppLocationServicesState(): Promise<boolean> {
  if (!(await location.isEnabled())) {
    showAlert(
      TITLE,
      `To use this feature, you must first enable location services on your ${getDeviceKindName()}.`,
    )
  }
  return askForLocationPermission()
}

/** When the user refuses, this returns after he has closed the explanation of what he misses. */
export async function askForLocationPermission(): Promise<boolean> {
  if (await getAndRequestUserLocationPermission()) return true
  return new Promise(resolve => {
    const openSettings = () => {
      resolve(false)
      void externalApps.openSettings()
    }
    showAlert(TITLE, 'To use this feature, you must first allow Quorvel to access your location.', [
      {text: 'Cancel', style: 'cancel', onPress: () => resolve(false)},
      {text: 'Settings', onPress: openSettings},
    ])
  })
}

/** Asks for permission unless it was given before. A refusal is not explained. */
export const getAndRequestUserLocationPermission = async () =>
  (await location.readPermission()).status === 'granted' ||
  (await location.requestPermission()).status === 'granted'

/** Where the phone is, or its last known position. */
export const getDeviceCoordinates = async () =>
  (await location.readLastKnownPosition()) ?? location.readPosition()
