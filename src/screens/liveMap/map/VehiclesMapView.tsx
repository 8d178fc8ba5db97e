import {throttle} from 'es-toolkit'
import {useCallback, useEffect, useMemo} from 'react'
import {StyleSheet} from 'react-native'
import {useSelector, useStore} from 'react-redux'

import {DeviceLocationMarker} from '@/components/DeviceLocationMarker/DeviceLocationMarker'
import {GeoZoneMapElements} from '@/components/GeoZoneMapElements/GeoZoneMapElements'
import {MapView} from '@/components/Map/MapView'
import {useSharedState} from '@/components/Motion/useSharedState'
import type {RootState} from '@/state/rootReducer'
import {clearCurrentWeatherAlerts} from '@/state/weatherAlerts/actions'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {VehiclesMapMarkers} from '../markers/VehiclesMapMarkers'
import {useFetchWeatherAlerts, WEATHER_ZOOM_LOD, WeatherAlerts} from '../places'
import {useMapTrip, useMapTripId, useMapVehicleId} from '../selection'
import {TripMapViewContent} from '../tripMap/TripMapViewContent'
import {TripMapViewPolylineMarker} from '../tripMap/TripMapViewPolylineMarker'
import {DEFAULT_VEHICLE_CAMERA, DEFAULT_VEHICLE_COORDINATE} from './mapConstants'
import {ReleaseOnPan} from './ReleaseOnPan'
import {useAnimatedMapProps} from './useAnimatedMapProps'
import {useCheckPhoneLocationServices} from './useCheckPhoneLocationServices'
import {useMapPaddingCorrection} from './useMapPaddingCorrection'
import {useReleaseMap} from './useReleaseMap'
import {useVehicleModeMapCameraUpdate} from './useVehicleModeMapCameraUpdate'
import {useVehiclesMapViewContext} from './VehiclesMapViewContext'

const WEATHER_FETCH_INTERVAL = 5000

/** The map with everything that is on it. */
export function VehiclesMapView() {
  useVehicleModeMapCameraUpdate()
  useMapPaddingCorrection()
  useCheckPhoneLocationServices()
  const {getMapViewRef, getPolylineMarkerRef} = useVehiclesMapViewContext()
  const tripId = useMapTripId()
  const release = useReleaseMap()
  return (
    <ReleaseOnPan>
      <MapView
        ref={getMapViewRef()}
        style={StyleSheet.absoluteFill}
        initialCamera={useInitialCamera()}
        animatedProps={useAnimatedMapProps()}
        showsTraffic={useShowsTraffic()}
        onPress={place => getPolylineMarkerRef().current?.show(place)}
        onPanDrag={release}
        onRegionChange={(_region, {isGesture}) => {
          if (isGesture) release()
        }}
        onRegionChangeComplete={useThrottledWeatherFetch()}
        onZoomChange={useZoomFollower()}
      >
        {tripId && <TripMapViewPolylineMarker />}
        <TripMapViewContent />
        <VehiclesMapMarkers />
        {tripId && <GeoZonesOfVehicle />}
        <PhoneLocation />
        <WeatherAlerts />
      </MapView>
    </ReleaseOnPan>
  )
}

function GeoZonesOfVehicle() {
  const vehicleId = useMapVehicleId()
  return vehicleId && <GeoZoneMapElements vehicleId={vehicleId} />
}

function PhoneLocation() {
  const {animatedShowDeviceLocation} = useVehiclesMapViewContext()
  const isShown = useSharedState(animatedShowDeviceLocation)
  const isAlwaysShown = useSelector(({megaMap}: RootState) => megaMap.alwaysShowDeviceLocation)
  return (isShown || isAlwaysShown) && <DeviceLocationMarker />
}

/** The map looks at the vehicle from the first moment on. */
function useInitialCamera() {
  const {animatedCurrentVehicle} = useVehicleSwitcherCardsContext()
  return useMemo(() => {
    const latest = animatedCurrentVehicle.get()?.latest
    const center = {
      latitude: latest?.latitude || DEFAULT_VEHICLE_COORDINATE.latitude,
      longitude: latest?.longitude || DEFAULT_VEHICLE_COORDINATE.longitude,
    }
    return {...DEFAULT_VEHICLE_CAMERA, center}
  }, [animatedCurrentVehicle])
}

/** The traffic of now says nothing about a trip of the past. */
function useShowsTraffic() {
  const isWanted = useSelector(({megaMap}: RootState) => megaMap.shouldShowTraffic)
  const hasTrip = useMapTripId() !== undefined
  const isTripInProgress = useMapTrip()?.inProgress === true
  return isWanted && (!hasTrip || isTripInProgress)
}

function useThrottledWeatherFetch() {
  const fetchWeatherAlerts = useFetchWeatherAlerts()
  const throttled = useMemo(
    () => throttle(fetchWeatherAlerts, WEATHER_FETCH_INTERVAL),
    [fetchWeatherAlerts],
  )
  useEffect(() => throttled.cancel, [throttled])
  return throttled
}

function useZoomFollower() {
  const {dispatch, getState} = useStore<RootState>()
  const {animatedZoomLevel} = useVehiclesMapViewContext()
  return useCallback(
    (zoom: number) => {
      animatedZoomLevel.set(zoom)
      const {data, loading} = getState().weatherAlerts
      const hasAlerts = data.length > 0 || loading.length > 0
      if (zoom < WEATHER_ZOOM_LOD.SHOW_ALERTS && hasAlerts) dispatch(clearCurrentWeatherAlerts())
    },
    [animatedZoomLevel, dispatch, getState],
  )
}
