import {MapMarker} from 'react-native-maps'
import Animated from 'react-native-reanimated'

export const AnimatedMapMarker = Animated.createAnimatedComponent(MapMarker)
