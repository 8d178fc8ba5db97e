import {useAnimatedReaction} from 'react-native-reanimated'

import {
  ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS,
  type ActiveMarkerMovementDescriptor,
  isGlide,
  type LocationSnapshot,
} from './activeMarkerMovement'
import {useVehiclesMapViewContext} from './VehiclesMapViewContext'

/** The start of the line behind the marker after a movement; null before the first one. */
export function findStartOfGrowingLine(
  move: ActiveMarkerMovementDescriptor,
): LocationSnapshot | null {
  'worklet'
  const {locationSnapshots, reason, secondLastLocationSnapshot} = move
  const {VEHICLE_SWITCHED} = ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS
  // Without it, the line begins at the marker: it must not reach back to the vehicle before.
  if (reason === VEHICLE_SWITCHED && secondLastLocationSnapshot) return secondLastLocationSnapshot
  // A glide connects the last two positions. A marker that has jumped leaves no line.
  const fromEnd = isGlide(reason) ? 2 : 1
  return locationSnapshots[locationSnapshots.length - fromEnd] ?? null
}

/** Keeps the start of the growing line up to date, even while no trip with such a line is shown. */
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
