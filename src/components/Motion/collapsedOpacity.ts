import {Extrapolation, interpolate} from 'react-native-reanimated'

/** How far something has faded in that takes the place of a header which scrolls away: nothing is to be seen before
 * the header is more than half gone. `shift` is how far it has moved, up being negative. */
export function collapsedOpacity(shift: number, travel: number | undefined) {
  'worklet'
  if (!travel) return 0
  return interpolate(shift, [-travel, -travel / 1.75, 0], [1, 0, 0], Extrapolation.CLAMP)
}
