import {inputTime} from './inputTime'

/** A finger that has not moved for so many milliseconds throws nothing. */
const REST = 50

/** How fast something flies on that is let go. Browsers go on telling the speed of the last movement, however
 * long ago it was. */
export const releaseVelocity = (velocity: number, movedAt: number): number => {
  'worklet'
  return inputTime() - movedAt > REST ? 0 : velocity
}
