import type {PolylinesProps} from './map.types'
import {Polyline} from './Polyline'

/** Any number of lines with the same look. */
export const Polylines = ({paths, ...props}: PolylinesProps) =>
  paths.map((coordinates, index) => <Polyline key={index} {...props} coordinates={coordinates} />)
