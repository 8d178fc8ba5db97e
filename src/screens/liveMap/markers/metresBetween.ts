import type {Coordinate} from '@/components/Map/map.types'

const EARTH_RADIUS = 6_371_000

/** Measured along the surface of the earth. Also works in animations. */
export const metresBetween = (from: Coordinate, to: Coordinate) => {
  'worklet'
  const radians = Math.PI / 180
  const north = Math.sin(((to.latitude - from.latitude) * radians) / 2)
  const east = Math.sin(((to.longitude - from.longitude) * radians) / 2)
  const part =
    north ** 2 + Math.cos(from.latitude * radians) * Math.cos(to.latitude * radians) * east ** 2
  return 2 * EARTH_RADIUS * Math.atan2(Math.sqrt(part), Math.sqrt(1 - part))
}
