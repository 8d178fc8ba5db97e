import {type Ref, useImperativeHandle, useRef, useState} from 'react'
import {useSharedValue} from 'react-native-reanimated'
import {useDispatch, useSelector} from 'react-redux'

import {CircleMarker} from '@/components/CircleMarker/CircleMarker'
import {CIRCLE_MARKER_BORDER_WIDTH} from '@/components/CircleMarker/size'
import {DeviceLocationMarker} from '@/components/DeviceLocationMarker/DeviceLocationMarker'
import {MapView, USA_CAMERA} from '@/components/Map/MapView'
import type {Coordinate, MapCamera, MapHandle} from '@/components/Map/map.types'
import {normalizeCoordinate} from '@/components/Map/normalizeCoordinate'
import type {Circle} from '@/state/fences/fence'
import {editDraftGeoZone} from '@/state/geoZones/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {useTheme} from '@/themes/useTheme'

import {CircleOverMap} from './CircleOverMap'
import {fitCircle, toMetres} from './circleOnMap'
import {NEAR_ZOOM} from './findStart'
import {MapButtons} from './MapButtons'
import {VehicleOnMap} from './VehicleOnMap'

export interface CircleMapHandle {
  /** Marks a place and puts the circle around it. */
  show: (place: Coordinate) => void
}

interface CircleMapProps {
  ref: Ref<CircleMapHandle>
  shape: Circle
  zoom: number
  /** The largest radius that can be seen, in points. */
  room: number
}

/** The circle stands still in the middle, and the user moves the map beneath it. */
export function CircleMap({ref, shape, zoom, room}: CircleMapProps) {
  const dispatch = useDispatch()
  const theme = useTheme()
  const {bottom} = useSafeAreaInsets()
  const map = useRef<MapHandle>(null)
  const {vehicleId, geoZoneId} = useGlobalNavigationProps('GeoZoneLocationScreen')
  const savedPlace = useSavedPlace(vehicleId, geoZoneId)
  const [foundPlace, setFoundPlace] = useState<Coordinate | null>(null)
  const [phoneLookUps, setPhoneLookUps] = useState(0)

  const [start] = useState(() => {
    const center = normalizeCoordinate(shape.loc.coordinates)
    return {center, ...fitCircle(shape.radius, {...center, zoom}, room)}
  })
  const animatedLatitude = useSharedValue(start.center.latitude)
  const animatedZoom = useSharedValue(start.zoom)

  // A map ends a movement also when its size changes.
  const isMoveWanted = useRef(false)
  const moveTo = (camera: Partial<MapCamera>) => {
    isMoveWanted.current = true
    map.current?.animateCamera(camera, {duration: 200})
  }
  useImperativeHandle(ref, () => ({
    show(place) {
      setFoundPlace(place)
      moveTo({center: place, zoom: NEAR_ZOOM})
    },
  }))

  const placeCircle = async () => {
    const camera = await map.current!.getCamera()
    const {latitude, longitude} = camera.center
    const radius = toMetres(start.points, {latitude, zoom: camera.zoom})
    dispatch(
      editDraftGeoZone({
        shape: {...shape, radius, loc: {...shape.loc, coordinates: [latitude, longitude]}},
        zoom: camera.zoom,
      }),
    )
  }

  const markedPlace = foundPlace ?? savedPlace
  return (
    <>
      <MapView
        ref={map}
        style={{flex: 1}}
        initialCamera={{...USA_CAMERA, center: start.center, zoom: start.zoom}}
        mapPadding={{top: 0, right: 0, bottom, left: 0}}
        onRegionChange={({latitude}) => animatedLatitude.set(latitude)}
        onZoomChange={next => animatedZoom.set(next)}
        onRegionChangeComplete={(_region, {isGesture}) => {
          if (isGesture || isMoveWanted.current) void placeCircle()
          isMoveWanted.current = false
        }}
      >
        <VehicleOnMap vehicleId={vehicleId} />
        <DeviceLocationMarker key={phoneLookUps} />
        {markedPlace && (
          <CircleMarker
            accessibilityLabel={foundPlace ? 'Found place' : 'Saved location'}
            coordinate={markedPlace}
            zIndex={1}
            style={{borderWidth: CIRCLE_MARKER_BORDER_WIDTH, borderColor: theme['generic/white']}}
          />
        )}
      </MapView>
      <CircleOverMap radius={start.points} {...{animatedLatitude, animatedZoom}} />
      <MapButtons
        vehicleId={vehicleId}
        onFindVehicle={center => moveTo({center})}
        onFindPhone={center => {
          // The permission may be new.
          setPhoneLookUps(count => count + 1)
          moveTo({center})
        }}
      />
    </>
  )
}

function useSavedPlace(vehicleId: string, geoZoneId: string | undefined) {
  const shape = useSelector(({geoZones: {data}}: RootState) =>
    geoZoneId ? data?.[vehicleId]?.[geoZoneId]?.shape : undefined,
  )
  return shape?.type === 'CIRCLE' ? normalizeCoordinate(shape.loc.coordinates) : null
}
