import type {RoutePoint, Segment, SpeedBands} from '../types'

/**
 * Cuts a route into stretches of one colour. A stretch takes the colour of the point it leaves, and
 * neighbours share their boundary point, so that the drawn line has no gaps.
 */
export function colourRoute(
  points: RoutePoint[],
  colourOf: (point: RoutePoint) => string,
): Segment[] {
  const segments = new Map<string, Segment>()
  let before: string | undefined
  let path: RoutePoint[] = []
  for (const [index, point] of points.entries()) {
    path.push(point)
    const isLast = index === points.length - 1
    if (isLast && index > 0) break
    const color = colourOf(point)
    if (color === before) continue
    before = color
    path = [point]
    const segment = segments.get(color) ?? {key: color, color, paths: []}
    segment.paths.push(path)
    segments.set(color, segment)
  }
  return [...segments.values()]
}

export const bandColour =
  (bands: SpeedBands['bands'], defaultColour: string) =>
  ({actualSpeed}: RoutePoint) =>
    bands.findLast(band => actualSpeed >= band.speed)?.color ?? defaultColour

const LIMIT_COLOURS = {
  within: '#81b81a',
  over: '#000000',
  farOver: '#E92C3B',
  unknown: '#1F69F2',
}

export const limitColour =
  (threshold: number) =>
  ({actualSpeed, postedSpeed}: RoutePoint) => {
    if (postedSpeed === 0) return LIMIT_COLOURS.unknown
    if (actualSpeed <= postedSpeed) return LIMIT_COLOURS.within
    return actualSpeed > postedSpeed + threshold ? LIMIT_COLOURS.farOver : LIMIT_COLOURS.over
  }
