/** The time of the finger's latest movement, in milliseconds. */
export const inputTime = (): number => {
  'worklet'
  return Date.now()
}
