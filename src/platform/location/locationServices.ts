import {getDeviceKindName} from '../device/deviceKindName'
import {showAlert} from '../dialogs/dialogs'
import {opening} from '../opening/opening'
import {location} from './location'

const TITLE = 'Unable to Access Location'

/** Answers whether the application may know where the phone is. It asks the user for it, and tells him
 * what stands in the way. */
export async function checkOperatingSystemAndAppLocationServicesState(): Promise<boolean> {
  if (!(await location.isEnabled())) {
    showAlert(
      TITLE,
      `To use this feature, you must first enable location services on your ${getDeviceKindName()}.`,
    )
  }
  return askForLocationPermission()
}

/** The answer of a user who refuses comes when he has read what he misses. */
export async function askForLocationPermission(): Promise<boolean> {
  if (await getAndRequestUserLocationPermission()) return true
  return new Promise(resolve => {
    const openSettings = () => {
      resolve(false)
      void opening.openSettings()
    }
    showAlert(TITLE, 'To use this feature, you must first allow Quorvel to access your location.', [
      {text: 'Cancel', style: 'cancel', onPress: () => resolve(false)},
      {text: 'Settings', onPress: openSettings},
    ])
  })
}

/** Asks the user unless he has allowed it before, and accepts his answer in silence. */
export const getAndRequestUserLocationPermission = async () =>
  (await location.readPermission()).status === 'granted' ||
  (await location.requestPermission()).status === 'granted'

/** Where the phone is, or was when it last looked. */
export const getDeviceCoordinates = async () =>
  (await location.readLastKnownPosition()) ?? location.readPosition()
