import type {Coordinate} from './map.types'

type Degrees = number | null
/** A coordinate in any of the forms in which the service sends it. */
export type AnyCoordinate =
  | readonly [latitude: number, longitude: number]
  | {latitude?: Degrees; lat?: Degrees; longitude?: Degrees; lng?: Degrees; lon?: Degrees}

export function normalizeCoordinate(place: AnyCoordinate): Coordinate {
  if ('length' in place) return {latitude: place[0], longitude: place[1]}
  const {latitude, lat, longitude, lng, lon} = place
  return {latitude: (latitude ?? lat)!, longitude: (longitude ?? lng ?? lon)!}
}
