import {isKnownPosition} from '@/components/Map/boundingCorners'
import {toCoordinate} from '@/components/Map/geoJson'
import {middleOf} from '@/components/Map/middleOf'
import {toAreas} from '@/components/WeatherAlert/toAreas'
import type {
  WeatherAlertSnapshot,
  WeatherAlertTimeline,
} from '@/state/weatherAlertTimeline/weatherAlertTimeline'

import type {LocatedVehicle} from '../alert/WeatherAlertMap'
import type {ShownAlert} from '../alert/WeatherAlertView'

export function alertAt(
  {descriptions, effectiveDate, expireDate, geometries, uniqueId}: WeatherAlertTimeline,
  {details: {descriptionIndex, geometryIndex, ...grade}}: WeatherAlertSnapshot,
): ShownAlert {
  const geometry = geometries[geometryIndex]!
  // The service's centre belongs to the last area only.
  const corners = toAreas({geometry}).flatMap(({outline}) => outline)
  const {latitude, longitude} = middleOf(corners)
  return {
    effectiveDate,
    expireDate,
    uniqueId,
    ...grade,
    description: descriptions[descriptionIndex] ?? '',
    geometry,
    center: {coordinates: [longitude, latitude]},
  }
}

export const vehiclesAt = (
  {vehicleDetails}: WeatherAlertTimeline,
  {vehicleLocations}: WeatherAlertSnapshot,
): LocatedVehicle[] =>
  vehicleLocations
    .map(({location: {geometry, properties}}) => ({
      id: properties.vehicleId,
      coordinate: toCoordinate(geometry.coordinates),
      photoKey: vehicleDetails.find(({_id}) => _id === properties.vehicleId)?.photoKey,
    }))
    .filter(({coordinate}) => isKnownPosition(coordinate))
