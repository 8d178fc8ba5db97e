import type {PermissionStatus} from '../permissions/permissions.types'

export interface LocationPermission {
  status: PermissionStatus
  /** "coarse" when the user lets the application know the neighbourhood only. */
  accuracy: 'fine' | 'coarse'
}

export interface PhonePosition {
  latitude: number
  longitude: number
  /** The radius in metres within which the phone is. */
  accuracy: number | null
}

export interface Location {
  /** Whether the user has location services switched on at all. */
  isEnabled(): Promise<boolean>
  /** Permission to know the position while the application is in front. */
  readPermission(): Promise<LocationPermission>
  requestPermission(): Promise<LocationPermission>
  readLastKnownPosition(): Promise<PhonePosition | null>
  readPosition(): Promise<PhonePosition>
  /** Follows the position as closely as the phone can; answers with the way to stop. */
  watchPosition(listener: (position: PhonePosition) => void): () => void
  /** Follows the direction that the top of the phone points to, in degrees from true north; null while
   * the phone cannot tell. Answers with the way to stop. */
  watchHeading(listener: (heading: number | null) => void): () => void
}
