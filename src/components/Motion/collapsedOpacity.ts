import {Extrapolation, interpolate} from 'react-native-reanimated'

/** The opacity of what replaces a header that scrolls away: it appears once more than half of the header is
 * gone. `shift` is negative when the header has moved up. */
export function collapsedOpacity(shift: number, travel: number | undefined) {
  'worklet'
  if (!travel) return 0
  return interpolate(shift, [-travel, -travel / 1.75, 0], [1, 0, 0], Extrapolation.CLAMP)
}
