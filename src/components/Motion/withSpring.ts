/*
 * Starts a spring animation from one shared set of physical constants.
 */
import {
  type AnimationCallback,
  withSpring as spring,
  type WithSpringConfig,
} from 'react-native-reanimated'

type PhysicalSpring = Omit<WithSpringConfig, 'duration' | 'dampingRatio' | 'clamp'>

const preset = {damping: 19, mass: 1.1, stiffness: 130}

/** The spring with which sheets, cards and markers move. */
export const withSpring = (
  target: number,
  config?: PhysicalSpring,
  callback?: AnimationCallback,
) => {
  'worklet'
  // The later spread wins, so {stiffness: 200} keeps damping 19 and mass 1.1.
  return spring(target, {...preset, ...config}, callback)
}
