import {inputTime} from './inputTime'

/** In milliseconds: a finger that has rested for longer does not throw anything. */
const REST = 50

/** The velocity of something that is released. Browsers keep reporting the speed of the last movement, however
 * long ago it was. */
export const releaseVelocity = (velocity: number, movedAt: number): number => {
  'worklet'
  return inputTime() - movedAt > REST ? 0 : velocity
}
