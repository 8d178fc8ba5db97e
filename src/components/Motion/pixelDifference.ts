/** Whether two positions or sizes are the same to the eye: layouts and animations end on fractions. */
export const isPixelDifferenceWithinThreshold = (a: number, b: number, threshold = 0.8) => {
  'worklet'
  return Math.abs(a - b) <= threshold
}
