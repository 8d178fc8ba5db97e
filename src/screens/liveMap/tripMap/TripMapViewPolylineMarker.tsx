import {useImperativeHandle, useState} from 'react'

import type {Coordinate, MapHandle, MapPoint} from '@/components/Map/map.types'
import {Logger} from '@/platform/logger/Logger'

import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {useIsMarkerGliding} from '../markers/useIsMarkerGliding'
import {useMapTrip, useMapTripId} from '../selection'
import {useTopSheetName} from '../sheets/leadingSheet'
import {useColouring} from '../trips/useTripRequest'
import {findNearest, isOnRoute, type PointOnRoute, type Surroundings, toPoints} from './routeHit'
import {type PressedPoint, TripPointMarker} from './TripPointMarker'
import {useDrawnColouring} from './useDrawnColouring'

/** Tells of the point of the route that the user presses. It goes when the route changes, or the sheet over it. */
export function TripMapViewPolylineMarker() {
  const surroundings = [useMapTripId(), useColouring(), useTopSheetName()]
  return <MarkerOnPress key={surroundings.join()} />
}

function MarkerOnPress() {
  const {getMapViewRef, getPolylineMarkerRef} = useVehiclesMapViewContext()
  const [point, setPoint] = useState<PressedPoint | null>(null)
  const findPoints = usePointsFinder()

  async function show(place: Coordinate) {
    const map = getMapViewRef().current
    const found = findNearest(findPoints(), place)
    if (!map || !found) return
    const press = await map.pointForCoordinate(place)
    const isHit = isOnRoute(press, await toScreen(map, found))
    setPoint(isHit ? toPressedPoint(found) : null)
  }
  useImperativeHandle(getPolylineMarkerRef(), () => ({
    // A map that cannot tell where its places are on the screen leaves everything as it is.
    show: ({coordinate}) => void show(coordinate).catch(Logger.error),
    hide: () => setPoint(null),
  }))
  return point && <TripPointMarker point={point} />
}

/** Answers with the points of the drawn route, as far as it goes at that moment. */
function usePointsFinder() {
  const {animatedGrowingPolylineStartLocationSnapshot} = useVehiclesMapViewContext()
  const trip = useMapTrip()
  const {segments} = useDrawnColouring()
  const isGrowing = useIsMarkerGliding() && trip?.inProgress === true
  return () => {
    if (!segments) return []
    const {locationLastUpdated, speed, ...end} = animatedGrowingPolylineStartLocationSnapshot.get()
    const liveEnd = {...end, actualSpeed: speed, timestamp: locationLastUpdated}
    return toPoints(segments, isGrowing ? liveEnd : null)
  }
}

async function toScreen(
  map: MapHandle,
  {after, before, nearest}: Surroundings<PointOnRoute>,
): Promise<Surroundings<MapPoint>> {
  const find = async (point: Coordinate | undefined) => point && map.pointForCoordinate(point)
  return {
    nearest: await map.pointForCoordinate(nearest),
    before: await find(before),
    after: await find(after),
  }
}

/** The vehicle was half way to the next point for most of the time. */
const toPressedPoint = ({after, nearest}: Surroundings<PointOnRoute>): PressedPoint => ({
  ...nearest,
  latitude: (nearest.latitude + (after ?? nearest).latitude) / 2,
  longitude: (nearest.longitude + (after ?? nearest).longitude) / 2,
})
