/** When the finger did what a gesture is told at the moment, in milliseconds. */
export const inputTime = (): number => {
  'worklet'
  return Date.now()
}
