import {useAnimatedReaction} from 'react-native-reanimated'

import {
  ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS,
  type ActiveMarkerMovementDescriptor,
  isGlide,
  type LocationSnapshot,
} from './activeMarkerMovement'
import {useVehiclesMapViewContext} from './VehiclesMapViewContext'

/** Where the line behind the marker begins once it has made a move; null before the first one. */
export function findStartOfGrowingLine(
  move: ActiveMarkerMovementDescriptor,
): LocationSnapshot | null {
  'worklet'
  const {locationSnapshots, reason, secondLastLocationSnapshot} = move
  const {VEHICLE_SWITCHED} = ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS
  if (reason === VEHICLE_SWITCHED) return secondLastLocationSnapshot
  // A glide leads from the last point but one to the last. A marker that has jumped leaves no line.
  const fromEnd = isGlide(reason) ? 2 : 1
  return locationSnapshots[locationSnapshots.length - fromEnd] ?? null
}

/** Keeps the beginning of the growing line up to date, also while no trip is drawn that has one. */
export function useGrowingLineStart() {
  const {
    animatedActiveMarkerMovementDescriptor: animatedMove,
    animatedGrowingPolylineStartLocationSnapshot: animatedStart,
  } = useVehiclesMapViewContext()
  useAnimatedReaction(
    () => animatedMove.get(),
    (move, before) => {
      const start = before && move !== before && findStartOfGrowingLine(move)
      if (start) animatedStart.set(start)
    },
  )
}
