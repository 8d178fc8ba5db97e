import {type Ref, useImperativeHandle, useState} from 'react'

import {CircleMarker} from '@/components/CircleMarker/CircleMarker'
import {CIRCLE_MARKER_BORDER_WIDTH} from '@/components/CircleMarker/size'
import {MapView, USA_CAMERA} from '@/components/Map/MapView'
import type {Coordinate} from '@/components/Map/map.types'
import {PhoneLocationMarker} from '@/components/PhoneLocationMarker/PhoneLocationMarker'
import {type Circle, centerOf} from '@/state/fences/fence'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import {CircleOverMap} from './CircleOverMap'
import {toPoints, zoomAfter} from './circleOnMap'
import {NEAR_ZOOM} from './findStart'
import {MapButtons} from './MapButtons'
import {usePlacing} from './usePlacing'
import {VehicleOnMap} from './VehicleOnMap'

export interface CircleMapHandle {
  /** Marks a place on the map and centres the circle on it. */
  show: (place: Coordinate) => void
}

interface CircleMapProps {
  ref: Ref<CircleMapHandle>
  shape: Circle
  zoom: number
  /** The largest visible radius, in points. */
  room: number
}

/** The circle stays in the middle, and the user moves the map below it. */
export function CircleMap({ref, shape, zoom, room}: CircleMapProps) {
  const theme = useTheme()
  const {bottom} = useSafeAreaInsets()
  const {vehicleId, geoZoneId} = useGlobalNavigationProps('GeoZoneLocationScreen')
  const savedPlace = useSavedPlace(vehicleId, geoZoneId)
  const [foundPlace, setFoundPlace] = useState<Coordinate | null>(null)
  const [phoneLookUps, setPhoneLookUps] = useState(0)

  const [start] = useState(() => {
    const center = centerOf(shape)
    return {center, zoom, points: toPoints(shape.radius, {...center, zoom})}
  })
  // The map is zoomed out until the whole circle is visible.
  const points = Math.min(start.points, room)
  const showingAll = (wanted: number) => zoomAfter({points: start.points, zoom: wanted}, points)
  const [firstZoom] = useState(() => showingAll(zoom))
  const {mapProps, moveTo, moveToFound, animatedLatitude, animatedZoom} = usePlacing(shape, {
    center: start.center,
    zoom: firstZoom,
    points,
  })
  useImperativeHandle(ref, () => ({
    show(place) {
      setFoundPlace(place)
      moveTo({center: place, zoom: showingAll(NEAR_ZOOM)})
    },
  }))

  const markedPlace = foundPlace ?? savedPlace
  return (
    <>
      <MapView
        {...mapProps}
        style={{flex: 1}}
        initialCamera={{...USA_CAMERA, center: start.center, zoom: firstZoom}}
        mapPadding={{top: 0, right: 0, bottom, left: 0}}
      >
        <VehicleOnMap vehicleId={vehicleId} />
        <PhoneLocationMarker key={phoneLookUps} />
        {markedPlace && (
          <CircleMarker
            accessibilityLabel={foundPlace ? 'Found place' : 'Saved location'}
            coordinate={markedPlace}
            zIndex={1}
            style={{borderWidth: CIRCLE_MARKER_BORDER_WIDTH, borderColor: theme['generic/white']}}
          />
        )}
      </MapView>
      <CircleOverMap radius={points} {...{animatedLatitude, animatedZoom}} />
      <MapButtons
        vehicleId={vehicleId}
        onFindVehicle={center => moveTo({center})}
        onFindPhone={async finding => {
          void moveToFound(finding)
          // The user may just have given the permission for the phone's position.
          if (await finding) setPhoneLookUps(count => count + 1)
        }}
      />
    </>
  )
}

function useSavedPlace(vehicleId: string, geoZoneId: string | undefined) {
  const shape = useSelector(({geoZones: {data}}: RootState) =>
    geoZoneId ? data?.[vehicleId]?.[geoZoneId]?.shape : undefined,
  )
  return shape?.type === 'CIRCLE' ? centerOf(shape) : null
}
