/** A finger that has not moved for so many milliseconds throws nothing. */
const REST = 50

/** For animations, which cannot ask the application's clock. */
export const animationTime = (): number => {
  'worklet'
  return Date.now()
}

/** How fast something flies on that is let go. Browsers go on telling the speed of the last movement, however
 * long ago it was. */
export const releaseVelocity = (velocity: number, movedAt: number): number => {
  'worklet'
  return animationTime() - movedAt > REST ? 0 : velocity
}
