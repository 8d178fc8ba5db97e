import {flag, record, text} from '../readers'
import {createPlainAction} from '../requests/actions'

interface InstalledVersion {
  platform: string
  /** A text on iOS, the number of its interface level on Android. */
  OSVersion: string | number
  binaryVersion: string
  /** Absent unless an over-the-air update is running. */
  jsBundleVersion?: string
}

/** The service's answer to `checkForAppUpdate`. */
const UpdateCheck = record({
  promptUpdate: flag,
  /** The user cannot put the update off. */
  forceUpdate: flag,
  storeUrl: text,
})

export const CHECK_FOR_UPDATE = 'CHECK_FOR_UPDATE'
export const checkForAppUpdate = createPlainAction(
  CHECK_FOR_UPDATE,
  ({platform, OSVersion, binaryVersion, jsBundleVersion}: InstalledVersion) => ({
    request: {
      url: '/app-info',
      method: 'POST',
      data: {platform, OSVersion, binaryVersion, jsBundleVersion},
      answer: UpdateCheck,
    },
  }),
)

export const SET_UPDATE_ALERT_LAST_SEEN = 'SET_UPDATE_ALERT_LAST_SEEN'
/** Takes the moment, in ISO 8601, at which the user put the update off. */
export const setUpdateAlertLastSeen = createPlainAction<string>(SET_UPDATE_ALERT_LAST_SEEN)
