import type {Coordinate} from './map.types'

/** Devices that have not found their position yet report 0. */
export const isKnownPosition = (
  coordinate: Coordinate | null | undefined,
): coordinate is Coordinate => Boolean(coordinate?.latitude && coordinate.longitude)

/** The southwest and northeast corners of the area around the positions, without the unknown ones; empty if all
 * are unknown. */
export function boundingCorners(
  coordinates: readonly (Coordinate | null | undefined)[],
): readonly Coordinate[] {
  const known = coordinates.filter(isKnownPosition)
  if (known.length === 0) return []
  const southWest = {...known[0]!}
  const northEast = {...known[0]!}
  for (const {latitude, longitude} of known) {
    southWest.latitude = Math.min(southWest.latitude, latitude)
    southWest.longitude = Math.min(southWest.longitude, longitude)
    northEast.latitude = Math.max(northEast.latitude, latitude)
    northEast.longitude = Math.max(northEast.longitude, longitude)
  }
  return [southWest, northEast]
}
