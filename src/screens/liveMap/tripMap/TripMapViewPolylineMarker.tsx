import {useImperativeHandle, useState} from 'react'

import type {Coordinate, MapHandle, MapPoint} from '@/components/Map/map.types'
import {Logger} from '@/platform/logger/Logger'

import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {useIsMarkerGliding} from '../markers/useIsMarkerGliding'
import {useMapTrip, useMapTripId} from '../selection'
import {useTopSheetName} from '../sheets/leadingSheet'
import {useColouring} from '../trips/useTripRequest'
import {type PressedPoint, PressedPointMarker} from './PressedPointMarker'
import {findNearest, isOnRoute, type NearbyPoints, type PointOnRoute, toPoints} from './routeHit'
import {useDrawnColouring} from './useDrawnColouring'

/** A marker with details of the point that the user has pressed on the route. Removed when the route or the
 * sheet over it changes. */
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
    // If the map cannot convert positions, nothing changes.
    show: ({coordinate}) => void show(coordinate).catch(Logger.error),
    hide: () => setPoint(null),
  }))
  return point && <PressedPointMarker point={point} />
}

/** Returns a function that finds the points of the drawn route at that moment. */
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
  map: Pick<MapHandle, 'pointForCoordinate'>,
  {after, before, nearest}: NearbyPoints<PointOnRoute>,
): Promise<NearbyPoints<MapPoint>> {
  const find = async (point: Coordinate | undefined) => point && map.pointForCoordinate(point)
  return {
    nearest: await map.pointForCoordinate(nearest),
    before: await find(before),
    after: await find(after),
  }
}

/** Placed halfway to the next point, because it stands for the way between the two. */
const toPressedPoint = ({after, nearest}: NearbyPoints<PointOnRoute>): PressedPoint => ({
  ...nearest,
  latitude: (nearest.latitude + (after ?? nearest).latitude) / 2,
  longitude: (nearest.longitude + (after ?? nearest).longitude) / 2,
})
