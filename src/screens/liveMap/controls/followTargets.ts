import {
  setIsTripBoundButtonCalloutActive,
  setIsVehicleBoundButtonCalloutActive,
  setIsVehiclesBoundButtonCalloutActive,
} from '@/state/map/actions'

import type {CameraState, CameraTarget} from '../camera/nextCamera'

/** What the camera can follow by a button. */
export const followTargets = {
  trip: {
    label: 'Show the whole trip',
    icon: 'route',
    hint: 'Re-center the active trip here. Try it!',
    hintFlag: 'isTripBoundButtonCalloutActive',
    setHintFlag: setIsTripBoundButtonCalloutActive,
  },
  vehicles: {
    label: 'Show all vehicles',
    icon: 'cars',
    hint: 'Re-center the active vehicles here. Try it!',
    hintFlag: 'isVehiclesBoundButtonCalloutActive',
    setHintFlag: setIsVehiclesBoundButtonCalloutActive,
  },
  vehicle: {
    label: 'Follow the vehicle',
    icon: 'car',
    hint: 'Re-center the active vehicle here. Try it!',
    hintFlag: 'isVehicleBoundButtonCalloutActive',
    setHintFlag: setIsVehicleBoundButtonCalloutActive,
  },
} as const satisfies Record<CameraTarget, object>

interface Situation {
  areCardsOnTop: boolean
  hasTrip: boolean
  isTripInProgress: boolean
  /** Whether the user has closed the trip. */
  isUnselectedTripMode: boolean
  locatedVehicles: number
}

/** The buttons that are useful at the moment, from the top. */
export function chooseTargets({
  areCardsOnTop,
  hasTrip,
  isTripInProgress,
  isUnselectedTripMode,
  locatedVehicles,
}: Situation): CameraTarget[] {
  if (areCardsOnTop) return locatedVehicles > 1 ? ['vehicles', 'vehicle'] : ['vehicle']
  const isVehicleOfUse = isTripInProgress || isUnselectedTripMode
  return [...(hasTrip ? ['trip' as const] : []), ...(isVehicleOfUse ? ['vehicle' as const] : [])]
}

/** What the camera has just stopped following, so that a hint can explain how to get back. */
export function findLostTarget(
  before: CameraState | null,
  camera: CameraState,
  isPhoneShown: boolean,
): CameraTarget | null {
  'worklet'
  if (!before?.target || camera.state !== 'free' || !camera.hasHint) return null
  // The camera has stopped following the vehicle to show the phone beside it.
  return before.target === 'vehicle' && isPhoneShown ? null : before.target
}
