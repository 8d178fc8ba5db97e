import type {PermissionStatus} from '../permissions/permissions.types'

export interface MissedPhoto {
  path: string
  subject: string
}

export interface PhotoLibrary {
  requestPermission(): Promise<PermissionStatus>
  /** Lets the user pick a photo at its full quality; answers with its local address, or null when the user picked none.
   * Android may end the application meanwhile: `takeMissed` then has the photo, and the subject that was given here. */
  pick(subject: string): Promise<string | null>
  /** The photo that was picked while the application did not run. Only the first call after a start returns it. */
  takeMissed(): Promise<MissedPhoto | null>
}
