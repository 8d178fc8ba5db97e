/*
 * Moves the camera along with the active marker. A first reaction turns a new movement of the
 * marker into a camera move on the UI thread and passes it to the RN thread, where the map is
 * called. A second one covers a switch to a vehicle without a position, where only the state can
 * change for now.
 */
import {useCallback} from 'react'
import {useAnimatedReaction} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS} from '../map/activeMarkerMovement'
import {useMapCamera} from '../map/VehiclesMapViewContext'
import {type CameraMove, toCameraMove} from './followCamera'

/** Makes the camera follow the active marker. */
export function useFollowActiveMarker() {
  const {animatedActiveMarkerMovementDescriptor, animatedCamera, getMapViewRef} = useMapCamera()

  const {animatedCurrentVehicle} = useVehicleSwitcherCardsContext()

  const moveCamera = useCallback(
    ({camera, isAnimated}: CameraMove) => {
      const map = getMapViewRef().current
      if (isAnimated) map?.animateCamera(camera)
      else map?.setCamera(camera)
    },
    [getMapViewRef],
  )

  useAnimatedReaction(
    () => animatedActiveMarkerMovementDescriptor.get(),
    (movement, before) => {
      // The first run only reports what is already there, so mounting moves nothing.
      if (before === null || movement === before) return
      // Worked out before the state changes below, so it depends on what the camera followed until
      // now.
      const move = toCameraMove(movement, animatedCamera.get().target)
      if (movement.reason === ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS.VEHICLE_SWITCHED) {
        animatedCamera.set({state: 'following', target: 'vehicle'})
      }
      if (move) scheduleOnRN(moveCamera, move)
    },
  )

  // A vehicle without a position causes no movement. The camera goes to its first position as soon as there is
  // one.
  useAnimatedReaction(
    () => {
      const vehicle = animatedCurrentVehicle.get()
      return {id: vehicle?.id, isAwaited: vehicle !== null && vehicle.latest === null}
    },
    ({id, isAwaited}, before) => {
      // Tied to a change of vehicle, so a camera that the user frees while waiting is not caught
      // again.
      if (before && id !== before.id && isAwaited)
        animatedCamera.set({state: 'following', target: 'vehicle'})
    },
  )
}
