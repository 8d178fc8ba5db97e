import {withTimeout} from 'es-toolkit'

import {USA_CAMERA} from '@/components/Map/MapView'
import type {Coordinate} from '@/components/Map/map.types'
import {
  getAndRequestUserLocationPermission,
  getDeviceCoordinates,
} from '@/platform/location/locationServices'
import type {Circle} from '@/state/fences/fence'

/** Shows the streets around a place. */
export const NEAR_ZOOM = 15.825
/** A quarter of a mile, in metres. */
const NEAR_RADIUS = 402.336
const COUNTRY_RADIUS = 1_200_000
/** In milliseconds. Inside a building, a phone may never find its position. */
const LONGEST_SEARCH = 10_000

export const circleAt = ({latitude, longitude}: Coordinate, radius: number): Circle => ({
  type: 'CIRCLE',
  loc: {type: 'POINT', coordinates: [latitude, longitude]},
  radius,
})

/** The first place of a new geo-zone: around the vehicle, else the phone, else the whole country. */
export async function findStart(vehicle: Coordinate | undefined) {
  const place = vehicle ?? (await findPhone())
  return place
    ? {shape: circleAt(place, NEAR_RADIUS), zoom: NEAR_ZOOM}
    : {shape: circleAt(USA_CAMERA.center, COUNTRY_RADIUS), zoom: USA_CAMERA.zoom}
}

async function findPhone() {
  try {
    const isAllowed = await getAndRequestUserLocationPermission()
    return isAllowed ? await withTimeout(getDeviceCoordinates, LONGEST_SEARCH) : null
  } catch {
    return null
  }
}
