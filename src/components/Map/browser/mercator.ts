import type {Coordinate} from '../map.types'

/** A place on the square that the browser's map draws the world on, from 0 to 1 each way. */
export interface MercatorPoint {
  x: number
  y: number
}

export const toMercator = ({latitude, longitude}: Coordinate): MercatorPoint => ({
  x: (180 + longitude) / 360,
  y: 0.5 - Math.log(Math.tan(Math.PI / 4 + (latitude * Math.PI) / 360)) / (2 * Math.PI),
})

/** Turns a matrix for places on the square into one for places relative to an origin. Single-precision
 * numbers tell these apart, but not those. */
export function moveOrigin(matrix: ArrayLike<number>, {x, y}: MercatorPoint) {
  const moved = Float32Array.from(matrix)
  for (const row of [0, 1, 2, 3]) {
    moved[12 + row] = (matrix[row] ?? 0) * x + (matrix[4 + row] ?? 0) * y + (matrix[12 + row] ?? 0)
  }
  return moved
}
