import type {Coordinate, RoutePoint, SpeedEvent, TripSummary} from '../types'

/** mph per second, between two reports */
const HARD = 5
const SHORTEST_IDLE = 60_000

const coordinateOf = ({latitude, longitude}: RoutePoint): Coordinate => ({latitude, longitude})

/** What happened along the way, read from the points alone. */
export function findDrivingEvents(points: RoutePoint[]) {
  const hardAccelerationEvents: SpeedEvent[] = []
  const hardBrakingEvents: SpeedEvent[] = []
  const idleEvents: TripSummary['idleEvents'] = []
  let idlingTime = 0
  let idle: TripSummary['idleEvents'][number] | null = null
  let overSpeedCounts = 0
  const times = points.map(({timestamp}) => Date.parse(timestamp))

  for (const [index, point] of points.entries()) {
    const before = points[index - 1]
    if (!before) continue
    const passed = (times[index] ?? 0) - (times[index - 1] ?? 0)
    const change = passed > 0 ? (point.actualSpeed - before.actualSpeed) / (passed / 1000) : 0
    if (Math.abs(change) >= HARD) {
      const events = change > 0 ? hardAccelerationEvents : hardBrakingEvents
      events.push({
        timestamp: point.timestamp,
        coordinate: coordinateOf(point),
        speedBefore: before.actualSpeed,
        speedAfter: point.actualSpeed,
        value: Number(Math.abs(change).toFixed(1)),
      })
    }
    if (before.actualSpeed === 0 && point.actualSpeed === 0) {
      idlingTime += passed
      idle ??= {timestamp: before.timestamp, coordinate: coordinateOf(before), value: 0}
      idle.value += passed
    } else if (idle) {
      if (idle.value >= SHORTEST_IDLE) idleEvents.push(idle)
      idle = null
    }
    if (isOverLimit(point) && !isOverLimit(before)) overSpeedCounts += 1
  }
  if (idle && idle.value >= SHORTEST_IDLE) idleEvents.push(idle)
  return {hardAccelerationEvents, hardBrakingEvents, idleEvents, idlingTime, overSpeedCounts}
}

export const isOverLimit = ({actualSpeed, postedSpeed}: RoutePoint) =>
  postedSpeed > 0 && actualSpeed > postedSpeed

/** The fastest point, or none when the vehicle never moved. */
export function findFastest(points: RoutePoint[]) {
  let fastest: RoutePoint | undefined
  for (const point of points) {
    if (point.actualSpeed > (fastest?.actualSpeed ?? 0)) fastest = point
  }
  return (
    fastest && {
      value: fastest.actualSpeed,
      coordinate: coordinateOf(fastest),
      timestamp: fastest.timestamp,
    }
  )
}
