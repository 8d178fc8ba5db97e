import {sortBy} from 'es-toolkit'

import {usersOf} from '../service/access'
import type {User} from '../service/data'
import {addMessage, type NewMessage, sendPush} from '../service/pushes'
import {alertsOf} from '../service/roles'
import type {Service} from '../service/Service'
import type {News, TripRecord} from '../trips/TripRecord'
import {findFenceNews} from './fenceNews'
import {findEndNews, findStartNews, findWayNews} from './news'

export type Told = {user: User; news: News}

/** Notes in a trip what a user is told about it, and puts the tags of a geo-zone on a trip that sets it off. */
export function note({data}: Service, trip: TripRecord, {user, news}: Told) {
  trip.news.push({...news, userId: user._id})
  const tags = news.fenceId ? (data.fences.get(news.fenceId)?.tags ?? []) : []
  const isThere = (id: string) => {
    const tag = user.account.tripLegTags?.[id]
    return tag !== undefined && !tag._deleted
  }
  trip.tagIds = [...new Set([...trip.tagIds, ...tags.filter(isThere)])]
}

/** What there is to tell a user about a trip, apart from what the news took into account before. */
function findNews({data}: Service, trip: TripRecord, user: User): News[] {
  const {vehicleId, points, pointsTold} = trip
  // With the last one from before: most news are about the way from one point to the next.
  const way = points.slice(Math.max(0, pointsTold - 1))
  const alerts = alertsOf(data, user._id, vehicleId)
  const fences = [...data.fences.values()].filter(
    fence => fence.vehicleId === vehicleId && fence.createdBy === user._id,
  )
  const onTheWay = [
    ...(alerts ? findWayNews(way, alerts) : []),
    ...fences.flatMap(fence => findFenceNews(fence, trip, way)),
  ]
  return [
    ...(alerts && pointsTold === 0 ? findStartNews(trip, alerts) : []),
    ...sortBy(onTheWay, ['timestamp']),
    ...(alerts ? findEndNews(trip, alerts) : []),
  ]
}

/** What there is to tell the users of a vehicle since this was last asked, all of it noted in the trip. */
export function gatherNews(service: Service, trip: TripRecord): Told[] {
  const told = usersOf(service.data, trip.vehicleId).flatMap(user =>
    findNews(service, trip, user).map(news => ({user, news})),
  )
  for (const entry of told) note(service, trip, entry)
  trip.pointsTold = trip.points.length
  return told
}

export function toMessage(trip: TripRecord, {user, news}: Told): NewMessage {
  const {vehicleId, points} = trip
  const {source, type, title, text, impactId} = news
  const href = impactId
    ? `/${vehicleId}/drive/trip-incident?eventId=${impactId}&time=${news.timestamp}`
    : `/${vehicleId}/drive/trip-details?time=${points[0].timestamp}&routeOption=speedLimits`
  const content = {title, payload: text(user.account), data: {href}}
  return {channel: 'push', vehicleId, source, type, content, meta: {}}
}

export function nameVehicle({data}: Service, {vehicleId}: TripRecord) {
  const {nickName, model} = data.vehicles.get(vehicleId) ?? {}
  return nickName ?? model?.name ?? 'Your vehicle'
}

/** Stores the news as a notification, and sends it to the user's phones. */
export function notify(service: Service, trip: TripRecord, told: Told) {
  const message = toMessage(trip, told)
  const {_id: messageId} = addMessage(service, told.user._id, message)
  const {vehicleId} = trip
  const {title, payload, data} = message.content
  // Unlike the list of notifications, a phone does not say which vehicle it is about.
  const body = `${nameVehicle(service, trip)}: ${payload}`
  sendPush(service, told.user, {messageId, title, body, href: data?.href, vehicleId})
}

/** Tells each user of a vehicle what his rules, geo-zones and curfews say about its last report. */
export function tellNews(service: Service, trip: TripRecord) {
  if (!service.isLively) return
  for (const told of gatherNews(service, trip)) notify(service, trip, told)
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
