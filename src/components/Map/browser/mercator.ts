import type {Coordinate} from '../map.types'

/** A point on the square map of the world, from 0 to 1 in each direction. */
export interface MercatorPoint {
  x: number
  y: number
}

export const toMercator = ({latitude, longitude}: Coordinate): MercatorPoint => ({
  x: (180 + longitude) / 360,
  y: 0.5 - Math.log(Math.tan(Math.PI / 4 + (latitude * Math.PI) / 360)) / (2 * Math.PI),
})

/** Converts a matrix for points on that square to one for points relative to an origin, because
 * single-precision numbers are exact enough only for the latter. */
export function moveOrigin(matrix: ArrayLike<number>, {x, y}: MercatorPoint) {
  const moved = Float32Array.from(matrix)
  for (const row of [0, 1, 2, 3]) {
    moved[12 + row] = (matrix[row] ?? 0) * x + (matrix[4 + row] ?? 0) * y + (matrix[12 + row] ?? 0)
  }
  return moved
}
