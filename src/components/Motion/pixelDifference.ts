/** Whether two positions or sizes look the same: layouts and animations end on fractions of points. */
export const isPixelDifferenceWithinThreshold = (a: number, b: number, threshold = 0.8) => {
  'worklet'
  return Math.abs(a - b) <= threshold
}
