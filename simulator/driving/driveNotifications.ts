import {DateTime} from 'luxon'
import {metresBetween} from '../city/roads'
import {usersOf} from '../service/access'
import type {User, Vehicle} from '../service/data'
import {isWithin} from '../service/isWithin'
import {addMessage, sendPush} from '../service/pushes'
import {alertsOf} from '../service/roles'
import type {Service} from '../service/Service'
import {findDrivingEvents} from '../trips/drivingEvents'
import {lastPoint, type TripRecord} from '../trips/TripRecord'
import type {DriveAlerts, Fence, Level, RoutePoint, Source} from '../types'

/** A possible notification about what a vehicle has just done, and the rules that want it. */
type PossibleNotification = {
  source: Source
  type: string
  title: string
  text: string
  isWanted: (alerts: DriveAlerts) => boolean
}

/** mph per second */
const HARD: Record<Level['value'], number> = {light: 5, moderate: 6, excessive: 8}

const isHard = (rule: DriveAlerts['tripSummary']['hardBraking'], value: number) =>
  rule.enabled && value >= HARD[rule.value]

const nameOf = ({nickName, model}: Vehicle) => nickName ?? model?.name ?? 'Your vehicle'

export function findNotifications(vehicle: Vehicle, trip: TripRecord): PossibleNotification[] {
  const name = nameOf(vehicle)
  if (trip.end) {
    return [
      {
        source: 'drive',
        type: 'TRIP_END',
        title: 'Trip ended',
        text: `${name} has arrived at ${trip.end.address}`,
        isWanted: ({tripEnd}) => tripEnd.enabled,
      },
    ]
  }
  const [point, before] = [lastPoint(trip), trip.points.at(-2)]
  if (!before) {
    return [
      {
        source: 'drive',
        type: 'TRIP_START',
        title: 'Trip started',
        text: `${name} has left ${trip.start.address}`,
        isWanted: ({tripStart}) => tripStart.enabled,
      },
    ]
  }
  const speed = Math.round(point.actualSpeed)
  const {hardBrakingEvents, hardAccelerationEvents} = findDrivingEvents([before, point])
  const passes = (limit: number) => before.actualSpeed <= limit && point.actualSpeed > limit
  const possible: (PossibleNotification | false)[] = [
    ...hardBrakingEvents.map(
      ({speedBefore, speedAfter, value}): PossibleNotification => ({
        source: 'drive',
        type: 'HARD_BRAKING',
        title: 'Hard braking',
        text: `${name} went from ${Math.round(speedBefore)} to ${Math.round(speedAfter)} mph`,
        isWanted: ({tripSummary}) => isHard(tripSummary.hardBraking, value),
      }),
    ),
    ...hardAccelerationEvents.map(
      ({speedBefore, speedAfter, value}): PossibleNotification => ({
        source: 'drive',
        type: 'HARD_ACCELERATION',
        title: 'Rapid acceleration',
        text: `${name} went from ${Math.round(speedBefore)} to ${Math.round(speedAfter)} mph`,
        isWanted: ({tripSummary}) => isHard(tripSummary.hardAcceleration, value),
      }),
    ),
    {
      source: 'drive',
      type: 'MAX_SPEED',
      title: 'Fast drive',
      text: `${name} drives at ${speed} mph`,
      isWanted: ({tripSummary: {maxSpeed}}) => maxSpeed.enabled && passes(maxSpeed.value),
    },
    point.postedSpeed > 0 && {
      source: 'drive',
      type: 'SPEED_LIMIT_THRESHOLD_EXCEEDED',
      title: 'Over the limit',
      text: `${name} drives at ${speed} mph where ${point.postedSpeed} are allowed`,
      isWanted: ({speedLimits: {enabled, threshold}}) =>
        enabled && passes(point.postedSpeed + threshold),
    },
  ]
  return possible.filter(entry => entry !== false)
}

const isInside = ({latitude, longitude}: RoutePoint, shape: NonNullable<Fence['shape']>) => {
  if (shape.type === 'CIRCLE') {
    const [centreLatitude, centreLongitude] = shape.loc.coordinates
    const centre = {latitude: centreLatitude, longitude: centreLongitude}
    return metresBetween(centre, {latitude, longitude}) <= shape.radius
  }
  return isWithin({latitude, longitude}, shape.loc.coordinates)
}

const isOnDuty = ({schedule, scheduleReferenceTz: zone}: Fence, time: number) => {
  const now = DateTime.fromMillis(time, zone ? {zone} : {})
  const second = now.diff(now.startOf('day'), 'seconds').seconds
  return schedule.some(
    ({dayOfWeek, timeFrom, timeTo}) =>
      dayOfWeek === now.weekday % 7 && timeFrom <= second && second <= timeTo,
  )
}

/** Whether the last part of the trip crossed the border of a geo-zone, and in which direction. */
export function findCrossing(fence: Fence, trip: TripRecord): 'ENTER' | 'EXIT' | undefined {
  const [point, before] = [lastPoint(trip), trip.points.at(-2)]
  if (!fence.isActive || !fence.shape || !before) return undefined
  if (!isOnDuty(fence, Date.parse(point.timestamp))) return undefined
  const isIn = isInside(point, fence.shape)
  if (isIn === isInside(before, fence.shape)) return undefined
  const event = isIn ? 'ENTER' : 'EXIT'
  return fence.event.includes(event) ? event : undefined
}

/** Sends a notification to each user of a vehicle whose rules or geo-zones match its last report. */
export function sendNotifications(service: Service, vehicle: Vehicle, trip: TripRecord) {
  if (!service.isLively) return
  const {_id: vehicleId} = vehicle
  const href = `/${vehicleId}/drive/trip-details?time=${trip.points[0].timestamp}&routeOption=speedLimits`
  const send = (
    user: User,
    {source, type, title, text}: Omit<PossibleNotification, 'isWanted'>,
  ) => {
    const content = {title, payload: text, data: {href}}
    const message = {channel: 'push', vehicleId, source, type, content, meta: {}} as const
    const {_id: messageId} = addMessage(service, user._id, message)
    sendPush(service, user, {messageId, title, body: text, href, vehicleId})
  }

  const {data} = service
  for (const {isWanted, ...possible} of findNotifications(vehicle, trip)) {
    for (const user of usersOf(data, vehicleId)) {
      const alerts = alertsOf(data, user._id, vehicleId)
      if (alerts && isWanted(alerts)) send(user, possible)
    }
  }
  for (const fence of data.fences.values()) {
    const owner = data.users.get(fence.createdBy)
    const event = fence.vehicleId === vehicleId ? findCrossing(fence, trip) : undefined
    if (!event || !owner) continue
    const title = `${nameOf(vehicle)} ${event === 'ENTER' ? 'entered' : 'left'} ${fence.name}`
    send(owner, {source: 'geo', type: 'GEO_FENCE', title, text: 'One of your geo-zones'})
  }
}

const FIRST_TRIP = 20_000

/** Lets a parked vehicle start soon after the user's first visit, so that he sees a trip begin. */
export function setOffSoon({clock, data, drives, isLively}: Service, user: User) {
  if (!isLively) return
  for (const {vehicleId} of user.account.vehicles) {
    const vehicle = data.vehicles.get(vehicleId)
    const isAwaited = alertsOf(data, user._id, vehicleId)?.tripStart.enabled
    if (!vehicle || !isAwaited || drives.isDriving(vehicleId)) continue
    clock.after(FIRST_TRIP, () => {
      if (!drives.isDriving(vehicleId)) drives.start(vehicle)
    })
    return
  }
}
