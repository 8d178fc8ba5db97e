import {useMemo} from 'react'
import {StyleSheet, View} from 'react-native'
import {useSharedValue} from 'react-native-reanimated'

import {toCoordinate} from '@/components/Map/geoJson'
import {MapView, USA_CAMERA} from '@/components/Map/MapView'
import type {Coordinate} from '@/components/Map/map.types'
import {useFollowingCamera} from '@/components/Map/useFollowingCamera'
import {useSharedState} from '@/components/Motion/useSharedState'
import {SwipeBackGestureCapturer} from '@/components/SwipeableTabs/SwipeBackGestureCapturer'
import {VehicleMarker} from '@/components/VehicleMarker/VehicleMarker'
import {toAreas} from '@/components/WeatherAlert/toAreas'
import {useShowsIds, WeatherAlertAreas} from '@/components/WeatherAlert/WeatherAlertAreas'
import {isIOS} from '@/platform/device/operatingSystem'

import {FollowAlertButton} from './FollowAlertButton'
import {detailsSheet} from './sheetOfDetails'
import {useRoomForSheet} from './useRoomForSheet'
import type {ShownAlert} from './WeatherAlertView'

export interface LocatedVehicle {
  id: string
  coordinate: Coordinate
  photoKey: string | undefined
}

interface WeatherAlertMapProps {
  alert: ShownAlert
  vehicles: readonly LocatedVehicle[]
}

const ZOOM_AT_FIRST = 9
const EDGE_PADDING = isIOS()
  ? {top: 15, right: 10, bottom: 15, left: 10}
  : {top: 5, right: 5, bottom: 5, left: 5}

/** Shows the area of an alert and the vehicles in it, and follows both until the user moves the map. */
export function WeatherAlertMap({alert, vehicles}: WeatherAlertMapProps) {
  const {center, geometry} = alert
  const places = useMemo(
    () => [
      ...toAreas({geometry}).flatMap(({outline}) => outline),
      ...vehicles.map(({coordinate}) => coordinate),
    ],
    [geometry, vehicles],
  )
  const {animatedAreSnapPointsChanging} = detailsSheet.useSheet()
  const {follow, isFollowing, mapProps} = useFollowingCamera(places, {
    edgePadding: EDGE_PADDING,
    isCoverMoving: useSharedState(animatedAreSnapPointsChanging),
  })
  const animatedZoom = useSharedValue(ZOOM_AT_FIRST)
  return (
    <View style={{flex: 1}}>
      <MapView
        {...mapProps}
        style={StyleSheet.absoluteFill}
        initialCamera={{
          ...USA_CAMERA,
          ...(center && {center: toCoordinate(center.coordinates)}),
          zoom: ZOOM_AT_FIRST,
        }}
        animatedProps={useRoomForSheet(mapProps.ref)}
        onZoomChange={zoom => animatedZoom.set(zoom)}
      >
        <WeatherAlertAreas alert={alert} showsId={useShowsIds(animatedZoom)} />
        {vehicles.map(({coordinate, id, photoKey}, index) => (
          <VehicleMarker
            key={id}
            vehicleId={id}
            imageKeyFromProps={photoKey}
            coordinate={coordinate}
            coordinateAnimationDuration={250}
            zIndex={100 + index}
          />
        ))}
      </MapView>
      <FollowAlertButton isFollowed={isFollowing} onPress={follow} />
      <SwipeBackGestureCapturer />
    </View>
  )
}
