import type {StyleProp, ViewStyle} from 'react-native'

export interface StreetViewProps {
  coordinate: {latitude: number; longitude: number}
  /** The direction of view, in degrees from north. */
  heading: number
  /** "noPanorama": nobody has taken pictures there. */
  onFail: (reason: 'noPanorama' | 'other') => void
  style?: StyleProp<ViewStyle>
}
