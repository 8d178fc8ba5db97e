const EARTH_RADIUS = 6_371_000
/** At zoom 0; each level doubles it. */
const WORLD_WIDTH = 256

interface View {
  /** Of the circle's centre. */
  latitude: number
  /** In the scale of `MapCamera`. */
  zoom: number
}

/** Map points to one radian of longitude. */
function scaleAt(zoom: number) {
  'worklet'
  return (WORLD_WIDTH * 2 ** zoom) / (2 * Math.PI)
}

/** The radians of longitude between the centre and the edge, along the centre's latitude. */
function toLongitude(metres: number, latitude: number) {
  'worklet'
  const part = Math.sin(metres / (2 * EARTH_RADIUS)) / Math.cos((latitude * Math.PI) / 180)
  return 2 * Math.asin(Math.min(part, 1))
}

/** How wide a radius of so many metres is on the map, in points. */
export const toPoints = (metres: number, {latitude, zoom}: View) =>
  toLongitude(metres, latitude) * scaleAt(zoom)

/** How many metres a radius of so many points on the map covers. */
export function toMetres(points: number, {latitude, zoom}: View) {
  'worklet'
  const part = Math.cos((latitude * Math.PI) / 180) * Math.sin(points / scaleAt(zoom) / 2)
  return 2 * EARTH_RADIUS * Math.asin(part)
}

/** The zoom at which a circle takes so many points instead. */
export const zoomAfter = ({points, zoom}: {points: number; zoom: number}, wanted: number) =>
  zoom + Math.log2(wanted / points)
