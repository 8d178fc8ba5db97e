import {addressAt, describePlace, placeFrom} from '../city/roads'
import {usersOf} from '../service/access'
import {toIso} from '../service/clock'
import {addMessage, type NewMessage} from '../service/pushes'
import {alertsOf} from '../service/roles'
import type {Service} from '../service/Service'
import type {News, TripRecord} from '../trips/TripRecord'
import type {Impact, RoutePoint} from '../types'
import {nameVehicle, note, notify, type Told, toMessage} from './driveNotifications'

/** The five moments that the device keeps, a second apart, of which the third is the impact itself. */
const MOMENTS = [
  {second: -2, speedLeft: 1, metres: -28},
  {second: -1, speedLeft: 0.97, metres: -13},
  {second: 0, speedLeft: 0.55, metres: 0},
  {second: 1, speedLeft: 0.12, metres: 6},
  {second: 2, speedLeft: 0, metres: 9},
]
/** mph: at this speed the car covers the metres above. */
const USUAL_SPEED = 34
const SIDE = 'left front'

type Crash = {
  trip: TripRecord
  /** The first point after the impact. */
  point: RoutePoint
  speedBefore: number
}

const describeImpact = (_id: string, {trip, point, speedBefore}: Crash): Impact => {
  const {heading, timestamp, actualSpeed} = point
  const offset = trip.start.utcOffset
  const lost = speedBefore - actualSpeed
  return {
    _id,
    vehicleId: trip.vehicleId,
    eventDetails: {timestamp, timezone: offset},
    impactSummary: {
      gps: MOMENTS.map(({metres}) => ({
        ...placeFrom(point, heading, (metres * speedBefore) / USUAL_SPEED),
        heading,
      })),
      obdSpeed: MOMENTS.map(({speedLeft}) => Math.round(actualSpeed + lost * speedLeft)),
      time: MOMENTS.map(({second}) => ({
        timestamp: toIso(Date.parse(timestamp) + second * 1000),
        offset,
      })),
      side: SIDE,
      address: addressAt(point),
    },
  }
}

/** Stores an impact of a vehicle, and notes in the trip which of its users are told. */
export function recordImpact(service: Service, _id: string, crash: Crash): Told[] {
  const {data} = service
  const {trip, point} = crash
  data.impacts.set(_id, describeImpact(_id, crash))
  trip.impactIds = [...trip.impactIds, _id]
  const news: News = {
    source: 'drive',
    type: 'incident',
    title: 'Impact detected',
    timestamp: point.timestamp,
    text: () => `Hit from the ${SIDE} at ${describePlace(point)}`,
    impactId: _id,
  }
  const told = usersOf(data, trip.vehicleId)
    .filter(user => alertsOf(data, user._id, trip.vehicleId)?.incidentDetection.enabled)
    .map(user => ({user, news}))
  for (const entry of told) note(service, trip, entry)
  return told
}

/** The banner that stays until the user has looked at the impact. */
export function toBanner(service: Service, trip: TripRecord, told: Told): NewMessage {
  const {content} = toMessage(trip, told)
  return {
    channel: 'banner',
    source: 'gateway',
    type: '',
    content: {
      ...content,
      payload: `${nameVehicle(service, trip)} was hit from the ${SIDE}. Is everyone all right?`,
    },
    meta: told.news.impactId ? {eventId: told.news.impactId} : {},
  }
}

/** Lets a driving car have an impact, which ends its trip, and tells its users. */
export function crash(service: Service, vehicleId: string) {
  const crashed = service.drives.crash(vehicleId)
  if (!crashed) return undefined
  const _id = service.createId()
  for (const told of recordImpact(service, _id, crashed)) {
    addMessage(service, told.user._id, toBanner(service, crashed.trip, told))
    notify(service, crashed.trip, told)
    service.realtime.toUser(told.user._id, 'fetchMessages')
  }
  return {_id}
}
