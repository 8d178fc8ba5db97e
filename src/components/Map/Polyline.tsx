import {MapPolyline} from 'react-native-maps'

import type {PolylineProps} from './map.types'

/** A line that does not change. */
export const Polyline = ({coordinates, ...props}: PolylineProps) => (
  <MapPolyline {...props} coordinates={[...coordinates]} />
)
