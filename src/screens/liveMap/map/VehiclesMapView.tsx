import {useMemo} from 'react'
import {StyleSheet} from 'react-native'

import {GeoZoneMapElements} from '@/components/GeoZoneMapElements/GeoZoneMapElements'
import {MapView} from '@/components/Map/MapView'
import {useSharedState} from '@/components/Motion/useSharedState'
import {PhoneLocationMarker} from '@/components/PhoneLocationMarker/PhoneLocationMarker'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

import {DEFAULT_VEHICLE_COORDINATE} from '../camera/cameraSettings'
import {onVehicle} from '../camera/nextCamera'
import {useMapReports} from '../camera/useMapReports'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {firstMap} from '../firstMap'
import {useLaterParts} from '../later/useLaterParts'
import {useMoveActiveMarker} from '../markers/useMoveActiveMarker'
import {VehiclesMapMarkers} from '../markers/VehiclesMapMarkers'
import {useMapTripId, useMapVehicleId, useShowsPresent} from '../selection'
import {useWeatherAlertPress} from '../weather/useWeatherAlertPress'
import {useWeatherSearch} from '../weather/useWeatherSearch'
import {useShowsWeather, WeatherAlerts} from '../weather/WeatherAlerts'
import {FreeCameraOnPan} from './FreeCameraOnPan'
import {useAnimatedMapProps} from './useAnimatedMapProps'
import {useCheckPhoneLocationServices} from './useCheckPhoneLocationServices'
import {useGrowingLineStart} from './useGrowingLineStart'
import {useMapCamera, useVehiclesMapViewContext} from './VehiclesMapViewContext'

/** The map with all its content. */
export function VehiclesMapView() {
  // Here and not in the marker: also without a map, a trip in progress is fetched again whenever it moves.
  useMoveActiveMarker()
  useMapReports()
  useCheckPhoneLocationServices()
  useGrowingLineStart()
  const {animatedZoomLevel, getMapViewRef, getPolylineMarkerRef, report} = useMapCamera()
  const tripId = useMapTripId()
  const showsWeather = useShowsWeather()
  const pressAlerts = useWeatherAlertPress()
  const {forgetFromAfar, lookAround} = useWeatherSearch()
  return (
    <FreeCameraOnPan>
      <MapView
        ref={getMapViewRef()}
        style={StyleSheet.absoluteFill}
        initialCamera={useInitialCamera()}
        animatedProps={useAnimatedMapProps()}
        showsTraffic={useShowsTraffic()}
        onMapLoaded={firstMap.tellDrawn}
        onPress={place => {
          const isOnAlert = showsWeather && pressAlerts(place.coordinate)
          if (!isOnAlert) getPolylineMarkerRef().current?.show(place)
        }}
        onPanDrag={() => report({name: 'mapDragged'})}
        onRegionChange={(_region, {isGesture}) => {
          if (isGesture) report({name: 'mapDragged'})
        }}
        onRegionChangeComplete={lookAround}
        onZoomChange={zoom => {
          animatedZoomLevel.set(zoom)
          forgetFromAfar(zoom)
        }}
      >
        {tripId && <SelectedTrip />}
        <VehiclesMapMarkers />
        {tripId && <GeoZonesOfVehicle />}
        <PhoneLocation />
        {showsWeather && <WeatherAlerts />}
      </MapView>
    </FreeCameraOnPan>
  )
}

function SelectedTrip() {
  const {parts} = useLaterParts()
  return (
    parts && (
      <>
        <parts.TripMapViewPolylineMarker />
        <parts.DrawnTrip />
      </>
    )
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
  // The marker reads the permission only once, and the user may have just given it.
  return (isShown || isAlwaysShown) && <PhoneLocationMarker key={String(isShown)} />
}

/** The map starts at the vehicle. */
function useInitialCamera() {
  const {animatedCurrentVehicle} = useVehicleSwitcherCardsContext()
  return useMemo(() => {
    const latest = animatedCurrentVehicle.get()?.latest
    const center = {
      latitude: latest?.latitude || DEFAULT_VEHICLE_COORDINATE.latitude,
      longitude: latest?.longitude || DEFAULT_VEHICLE_COORDINATE.longitude,
    }
    return onVehicle(center)
  }, [animatedCurrentVehicle])
}

function useShowsTraffic() {
  const isWanted = useSelector(({megaMap}: RootState) => megaMap.shouldShowTraffic)
  return useShowsPresent() && isWanted
}
