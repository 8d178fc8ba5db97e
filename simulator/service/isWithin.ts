import type {Coordinate, LonLat} from '../types'

/** A line from the place to the east crosses the border an odd number of times. The last corner of the border
 * repeats the first. */
export function isWithin({latitude, longitude}: Coordinate, border: readonly LonLat[]) {
  const crosses = ([x, y]: LonLat, [nextX, nextY]: LonLat) =>
    y > latitude !== nextY > latitude &&
    longitude < x + ((latitude - y) / (nextY - y)) * (nextX - x)
  const crossings = border.filter((corner, index) => {
    const next = border[index + 1]
    return next && crosses(corner, next)
  })
  return crossings.length % 2 === 1
}
