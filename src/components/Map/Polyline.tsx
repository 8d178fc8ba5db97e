import {MapPolyline} from 'react-native-maps'

import type {PolylineProps} from './map.types'

/** A line that stays as it is. */
export const Polyline = ({coordinates, ...props}: PolylineProps) => (
  <MapPolyline {...props} coordinates={[...coordinates]} />
)
