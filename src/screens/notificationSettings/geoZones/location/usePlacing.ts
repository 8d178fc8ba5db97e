import {useEffect, useRef} from 'react'
import {useSharedValue} from 'react-native-reanimated'
import {useDispatch} from 'react-redux'

import type {MapViewProps} from '@/components/Map/MapView'
import type {Coordinate, MapCamera, MapHandle} from '@/components/Map/map.types'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import type {Circle} from '@/state/fences/fence'
import {editDraftGeoZone} from '@/state/geoZones/actions'

import {toMetres, zoomAfter} from './circleOnMap'

interface Start {
  center: Coordinate
  zoom: number
  /** The radius of the circle on the screen. It only changes with the shape of the window. */
  points: number
}

/** Puts the geo-zone at the centre of the map whenever the user or `moveTo` has moved it. A map also reports a
 * movement when its size changes, which must not move the zone. */
export function usePlacing(shape: Circle, {center, zoom, points}: Start) {
  const dispatch = useDispatch()
  const map = useRef<MapHandle>(null)
  const animatedLatitude = useSharedValue(center.latitude)
  const animatedZoom = useSharedValue(zoom)
  const isMoveWanted = useRef(false)
  /** Counts the intended movements of the map. */
  const moves = useRef(0)
  const passing = useRef<Coordinate>(null)

  const place = ({latitude, longitude}: Coordinate, placedZoom: number) =>
    dispatch(
      editDraftGeoZone({
        shape: {
          ...shape,
          radius: toMetres(points, {latitude, zoom: placedZoom}),
          loc: {...shape.loc, coordinates: [latitude, longitude]},
        },
        zoom: placedZoom,
      }),
    )
  const placeInPassing = useLatestCallback(() => {
    if (passing.current) place(passing.current, animatedZoom.get())
  })
  // The user may go back while the map is still moving.
  useEffect(() => () => placeInPassing(), [placeInPassing])

  const drawnPoints = useRef(points)
  useEffect(() => {
    if (points === drawnPoints.current) return
    // Keeps the geo-zone unchanged: only the visible part of the map differs.
    const drawn = {points: drawnPoints.current, zoom: animatedZoom.get()}
    drawnPoints.current = points
    map.current?.setCamera({zoom: zoomAfter(drawn, points)})
  }, [animatedZoom, points])

  const moveTo = (camera: Partial<MapCamera>) => {
    moves.current += 1
    isMoveWanted.current = true
    map.current?.animateCamera(camera, {duration: 200})
  }

  return {
    animatedLatitude,
    animatedZoom,
    moveTo,
    /** Moves the map to a place that is still being searched. Does nothing if the user moves the map meanwhile. */
    async moveToFound(finding: Promise<Coordinate | null>) {
      const before = moves.current
      const center = await finding
      if (center && moves.current === before) moveTo({center})
    },
    mapProps: {
      ref: map,
      onRegionChange(region, {isGesture}) {
        animatedLatitude.set(region.latitude)
        if (isGesture) moves.current += 1
        if (isGesture || isMoveWanted.current) passing.current = region
      },
      onZoomChange: next => animatedZoom.set(next),
      async onRegionChangeComplete() {
        if (!passing.current) return
        passing.current = null
        isMoveWanted.current = false
        const camera = await map.current!.getCamera()
        place(camera.center, camera.zoom)
      },
    } satisfies MapViewProps,
  }
}
