import {isEqual} from 'es-toolkit'
import type {SharedValue} from 'react-native-reanimated'
import {useStore} from 'react-redux'
import {createSelector} from 'reselect'

import {boundingCorners, isKnownPosition} from '@/components/Map/boundingCorners'
import type {Coordinate} from '@/components/Map/map.types'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import type {RootState} from '@/state/rootReducer'
import {selectTripByVehicleIdAndTripId} from '@/state/trips/selectors'
import {getSortedVehiclesList, getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION} from '@/state/vehicles/vehicle'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useMapTripId, useMapVehicleId} from '../selection'
import type {CameraTarget, View} from './nextCamera'

/** The corners around all vehicles. Movements within them do not change the list. */
export const selectCorners = createSelector(
  [getSortedVehiclesList],
  vehicles => boundingCorners(vehicles.map(({coordinate}) => coordinate)),
  {memoizeOptions: {resultEqualityCheck: isEqual}},
)

interface Marker {
  animatedActiveMarkerCoordinateLatitude: SharedValue<number>
  animatedActiveMarkerCoordinateLongitude: SharedValue<number>
}

/** Returns the function that tells where a target of the camera is. */
export function useViewFinder({
  animatedActiveMarkerCoordinateLatitude: latitude,
  animatedActiveMarkerCoordinateLongitude: longitude,
}: Marker) {
  const {getState} = useStore<RootState>()
  const {animatedCurrentVehicle} = useVehicleSwitcherCardsContext()
  const vehicleId = useMapVehicleId()
  const tripId = useMapTripId()

  const findVehicle = () => {
    const place = {latitude: latitude.get(), longitude: longitude.get()}
    return isKnownPosition(place) ? [place] : []
  }
  const findTrip = (): readonly Coordinate[] => {
    const trip = selectTripByVehicleIdAndTripId(getState(), {vehicleId, tripId})
    const bounds = trip?.summary?.bounds ?? []
    // The vehicle is already further on than its trip.
    const latest =
      trip?.inProgress && reportsEvery5Seconds() && animatedCurrentVehicle.get()?.latest
    return latest && bounds.length > 0 ? [...bounds, latest] : bounds
  }
  const reportsEvery5Seconds = () =>
    getVehicleByVehicleId(getState(), {vehicleId})?.realTimeDataIntervalMs ===
    REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION

  const find = {vehicle: findVehicle, vehicles: () => selectCorners(getState()), trip: findTrip}
  return useLatestCallback((target: CameraTarget): View => ({target, places: find[target]()}))
}
