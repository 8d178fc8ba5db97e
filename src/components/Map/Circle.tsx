import {MapCircle} from 'react-native-maps'

import type {CircleProps} from './map.types'

export const Circle = ({strokeWidth = 2, ...props}: CircleProps) => (
  <MapCircle {...props} strokeWidth={strokeWidth} />
)
