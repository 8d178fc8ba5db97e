import type {GeoZone} from '@/state/fences/fence'
import {getGeoZonesListBySelectedVehicleId} from '@/state/geoZones/selectors'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

import {GeoZoneShape} from './GeoZoneShape'

type ShapeType = NonNullable<GeoZone['shape']>['type']

/** The active geo-zones of a vehicle. */
export function GeoZoneMapElements({vehicleId}: {vehicleId: string}) {
  const zones = useSelector((state: RootState) =>
    getGeoZonesListBySelectedVehicleId(state, {vehicleId}),
  )
  const drawAll = (type: ShapeType) =>
    zones.map(
      ({_id, isActive, shape}) =>
        isActive === true && shape?.type === type && <GeoZoneShape key={_id} shape={shape} />,
    )
  return [drawAll('POLYGON'), drawAll('CIRCLE')]
}
