const EARTH_RADIUS = 6_371_000
/** In points at zoom 0; each level doubles it. */
const WORLD_WIDTH = 256

interface View {
  /** The latitude of the circle's centre. */
  latitude: number
  /** In the scale of `MapCamera`. */
  zoom: number
}

/** Map points per radian of longitude. */
function scaleAt(zoom: number) {
  'worklet'
  return (WORLD_WIDTH * 2 ** zoom) / (2 * Math.PI)
}

/** The difference in longitude between the centre and the edge, in radians. */
function toLongitude(metres: number, latitude: number) {
  'worklet'
  const part = Math.sin(metres / (2 * EARTH_RADIUS)) / Math.cos((latitude * Math.PI) / 180)
  return 2 * Math.asin(Math.min(part, 1))
}

/** Converts a radius in metres to points on the map. */
export const toPoints = (metres: number, {latitude, zoom}: View) =>
  toLongitude(metres, latitude) * scaleAt(zoom)

/** Converts a radius in points on the map to metres. */
export function toMetres(points: number, {latitude, zoom}: View) {
  'worklet'
  const part = Math.cos((latitude * Math.PI) / 180) * Math.sin(points / scaleAt(zoom) / 2)
  return 2 * EARTH_RADIUS * Math.asin(part)
}

/** The zoom at which the circle has the wanted radius in points. */
export const zoomAfter = ({points, zoom}: {points: number; zoom: number}, wanted: number) =>
  zoom + Math.log2(wanted / points)
