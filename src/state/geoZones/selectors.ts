import {createSelector} from 'reselect'

import type {GeoZone} from '../fences/fence'
import type {RootState} from '../rootReducer'

const noZones: readonly GeoZone[] = []

/** The geo-zones of a vehicle in the order of the service. */
export const getGeoZonesListBySelectedVehicleId = createSelector(
  [({geoZones}: RootState, {vehicleId}: {vehicleId: string}) => geoZones.data?.[vehicleId]],
  (zones): readonly GeoZone[] => (zones ? Object.values(zones) : noZones),
)
