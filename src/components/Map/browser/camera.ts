import {clamp, unzip} from 'es-toolkit'
import type {CameraOptions} from 'maplibre-gl'

import type {Coordinate, EdgePadding, MapCamera, MapRegion} from '../map.types'

/** The browser's map has a world of 512 points at zoom 0, the phones' map one of 256. Zooms are stored with
 * geo-zones and compared with thresholds, so the phones' scale is used everywhere. */
const ZOOM_DIFFERENCE = 1
export const toBrowserZoom = (zoom: number) => zoom - ZOOM_DIFFERENCE
export const toPhoneZoom = (zoom: number) => zoom + ZOOM_DIFFERENCE

/** The map ends before the poles. Beyond them, it would throw an error. */
const LAST_LATITUDE = 85.05

type Position = [longitude: number, latitude: number]
export const toPosition = ({longitude, latitude}: Coordinate): Position => [
  longitude,
  clamp(latitude, -LAST_LATITUDE, LAST_LATITUDE),
]
export const toCoordinate = ({lng, lat}: {lng: number; lat: number}): Coordinate => ({
  latitude: lat,
  longitude: lng,
})

export const toCameraOptions = ({center, heading, pitch, zoom}: Partial<MapCamera>) =>
  ({
    ...(center && {center: toPosition(center)}),
    ...(zoom !== undefined && {zoom: toBrowserZoom(zoom)}),
    ...(heading !== undefined && {bearing: heading}),
    ...(pitch !== undefined && {pitch}),
  }) satisfies CameraOptions

/** The south-west and the north-east corner. */
export function enclose(coordinates: readonly Coordinate[]): [Position, Position] | null {
  if (coordinates.length === 0) return null
  const [longitudes, latitudes] = unzip(coordinates.map(toPosition))
  return [
    [Math.min(...longitudes), Math.min(...latitudes)],
    [Math.max(...longitudes), Math.max(...latitudes)],
  ]
}

export const toRegion = (
  center: Coordinate,
  [[west, south], [east, north]]: [Position, Position],
): MapRegion => ({
  ...center,
  latitudeDelta: north - south,
  longitudeDelta: east - west,
})

/** The fitted area gets at least this part of the free width and height. */
const SMALLEST_PART = 0.25

/** Reduces the padding around fitted coordinates where a sheet leaves too little room: the map would otherwise
 * not move at all. */
export function narrowEdges(
  edges: EdgePadding,
  padding: EdgePadding,
  {width, height}: {width: number; height: number},
): EdgePadding {
  const part = (free: number, wanted: number) =>
    wanted > 0 ? Math.min(1, (Math.max(0, free) * (1 - SMALLEST_PART)) / wanted) : 1
  const across = part(width - padding.left - padding.right, edges.left + edges.right)
  const down = part(height - padding.top - padding.bottom, edges.top + edges.bottom)
  return {
    top: edges.top * down,
    right: edges.right * across,
    bottom: edges.bottom * down,
    left: edges.left * across,
  }
}

export const NO_PADDING: EdgePadding = {top: 0, right: 0, bottom: 0, left: 0}

export const isSamePadding = (a: EdgePadding, b: EdgePadding) =>
  a.top === b.top && a.right === b.right && a.bottom === b.bottom && a.left === b.left
