import {memo, useMemo} from 'react'
import {createSelector} from 'reselect'

import {IconMarkers} from '@/components/Map/IconMarkers'
import type {IconMarker} from '@/components/Map/map.types'
import type {RootState} from '@/state/rootReducer'
import {selectAddresses} from '@/state/runtimeConfig/selectors'
import {useSelector} from '@/state/useSelector'
import type {Vehicle} from '@/state/vehicles/vehicle'
import {findVehicle} from '@/state/vehicles/vehicleTable'
import {useTheme} from '@/themes/useTheme'

import {RESTING_BORDER_WIDTH, RESTING_SIZE} from './markerLayout'
import {RESTING_GLIDE} from './restingGlide'
import {restingPicture} from './restingPicture'
import type {ShownMarker} from './shownMarkers'

interface PlainVehicleMarkersProps {
  shown: readonly ShownMarker[]
  onPress: (vehicleId: string) => void
}

/** The vehicles whose cards are further along the strip, perhaps a thousand: one component for all, rendered when
 * some have moved. */
export const PlainVehicleMarkers = memo(function PlainVehicleMarkers({
  onPress,
  shown,
}: PlainVehicleMarkersProps) {
  const {API_URL} = useSelector(selectAddresses)
  const selectMarkers = useMemo(() => createMarkersSelector(shown, API_URL), [API_URL, shown])
  return (
    <IconMarkers
      markers={useSelector(selectMarkers)}
      size={RESTING_SIZE}
      borderWidth={RESTING_BORDER_WIDTH}
      borderColor={useTheme()['generic/light-dark']}
      coordinateAnimationDuration={RESTING_GLIDE}
      onPress={onPress}
    />
  )
})

function createMarkersSelector(shown: readonly ShownMarker[], apiAddress: string) {
  const markers = new WeakMap<Vehicle, IconMarker>()
  const toMarker = (vehicle: Vehicle | undefined, index: number) => {
    if (!vehicle?.coordinate) return []
    const known = markers.get(vehicle)
    if (known) return known
    const {coordinate, id} = vehicle
    const marker = {id, coordinate, uri: restingPicture(apiAddress, vehicle), zIndex: index + 1}
    markers.set(vehicle, marker)
    return marker
  }
  return createSelector([({vehicles}: RootState) => vehicles.data], table =>
    shown.flatMap(({index, vehicleId}) => toMarker(findVehicle(table, vehicleId), index)),
  )
}
