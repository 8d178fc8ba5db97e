import {CITY_TIME_ZONE} from '../city/city'
import {describePlace, metresBetween} from '../city/roads'
import {isWithin} from '../service/isWithin'
import {clockIn} from '../service/localTime'
import type {News, TripRecord} from '../trips/TripRecord'
import type {Coordinate, Fence, RoutePoint} from '../types'

const DAY = 86_400
/** 11:59 PM, the last time that can be chosen: it means the end of the day. */
const LAST_MINUTE = DAY - 60

/** Whether the schedule is in force. One that ends on the next morning belongs to the day on which it began. */
export function isOnDuty({schedule, scheduleReferenceTz}: Fence, time: number) {
  const {day, second} = clockIn(scheduleReferenceTz || CITY_TIME_ZONE, time)
  const yesterday = (day + 6) % 7
  return schedule.some(({dayOfWeek, timeFrom, timeTo}) => {
    if (timeFrom === null || timeTo === null) return false
    const endsNextMorning = timeTo < timeFrom
    const end = timeTo >= LAST_MINUTE ? DAY : timeTo
    const isEvening = dayOfWeek === day && second >= timeFrom && (endsNextMorning || second <= end)
    const isMorning = dayOfWeek === yesterday && endsNextMorning && second <= end
    return isEvening || isMorning
  })
}

const isInside = (place: Coordinate, shape: NonNullable<Fence['shape']>) => {
  if (shape.type === 'POLYGON') return isWithin(place, shape.loc.coordinates)
  const [latitude, longitude] = shape.loc.coordinates
  return metresBetween({latitude, longitude}, place) <= shape.radius
}

type Event = {name: 'ENTER' | 'EXIT' | 'WITHIN'; point: RoutePoint}

/** Where the border of a geo-zone was crossed, if the user wants to know. */
function findCrossings({event, shape}: Fence, points: RoutePoint[]): Event[] {
  if (!shape) return []
  const crossings: Event[] = []
  let wasIn: boolean | undefined
  for (const point of points) {
    const isIn = isInside(point, shape)
    const name = isIn ? 'ENTER' : 'EXIT'
    if (wasIn !== undefined && isIn !== wasIn && event.includes(name)) crossings.push({name, point})
    wasIn = isIn
  }
  return crossings
}

const TITLES = {ENTER: 'Entered', EXIT: 'Left', WITHIN: 'Driven during'}

/** What a geo-zone or curfew has to tell about a part of a trip. A curfew tells once a trip. */
export function findFenceNews(fence: Fence, trip: TripRecord, points: RoutePoint[]): News[] {
  const {_id: fenceId, isActive, type} = fence
  if (!isActive) return []
  const isTold = trip.news.some(news => news.fenceId === fenceId)
  const isInForce = ({timestamp}: RoutePoint) => isOnDuty(fence, Date.parse(timestamp))
  const violation = type === 'TIME' && !isTold ? points.find(isInForce) : undefined
  const events: Event[] =
    type === 'GEO'
      ? findCrossings(fence, points).filter(({point}) => isInForce(point))
      : violation
        ? [{name: 'WITHIN', point: violation}]
        : []
  return events.map(({name, point}) => ({
    source: 'geo',
    type: type === 'GEO' ? 'GEO_FENCE' : 'TIME_FENCE',
    title: `${TITLES[name]} ${fence.name}`,
    timestamp: point.timestamp,
    text: () => describePlace(point),
    fenceId,
  }))
}
