import {MapPolygon} from 'react-native-maps'

import type {PolygonProps} from './map.types'

export const Polygon = ({coordinates, onPress, strokeWidth = 2, ...props}: PolygonProps) => (
  <MapPolygon
    {...props}
    coordinates={[...coordinates]}
    strokeWidth={strokeWidth}
    tappable={onPress !== undefined}
    onPress={({nativeEvent: {coordinate}}) => coordinate && onPress?.({coordinate})}
  />
)
