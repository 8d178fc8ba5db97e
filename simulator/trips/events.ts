import {sortBy, uniqBy} from 'es-toolkit'

import {describePlace} from '../city/roads'
import {formatSpeed, inDistance, type Units} from '../service/units'
import type {SpeedEvent, Trip, TripSummary} from '../types'
import type {TripRecord} from './TripRecord'

type TripEvent = Trip['events'][number]

export const TITLES = {
  hardAcceleration: 'Rapid acceleration',
  hardBraking: 'Hard braking',
  idleEvent: 'Idling',
}

export const describeSpeedChange = (
  {speedBefore, speedAfter, coordinate}: SpeedEvent,
  units: Units,
) =>
  `From ${inDistance(speedBefore, units)} to ${formatSpeed(speedAfter, units)} at ${describePlace(coordinate)}`

type Driving = Pick<TripSummary, 'hardAccelerationEvents' | 'hardBrakingEvents' | 'idleEvents'>

function drivingEvents(
  {hardAccelerationEvents, hardBrakingEvents, idleEvents}: Driving,
  units: Units,
): TripEvent[] {
  const toEvent = (eventType: 'hardAcceleration' | 'hardBraking') => (event: SpeedEvent) => ({
    timestamp: event.timestamp,
    eventType,
    title: TITLES[eventType],
    content: describeSpeedChange(event, units),
  })
  return [
    ...hardAccelerationEvents.map(toEvent('hardAcceleration')),
    ...hardBrakingEvents.map(toEvent('hardBraking')),
    ...idleEvents.map(({timestamp, value, coordinate}) => ({
      timestamp,
      eventType: 'idleEvent',
      title: TITLES.idleEvent,
      content: `For ${Math.round(value / 1000)} seconds at ${describePlace(coordinate)}`,
    })),
  ]
}

type Reader = {_id: string; account: Units}

/** What happened on the trip until a moment, as the user was told it, and how the vehicle was driven. */
export function listEvents(
  {news}: TripRecord,
  summary: Driving,
  {_id: reader, account}: Reader,
  until = Number.POSITIVE_INFINITY,
): TripEvent[] {
  const told = news
    .filter(({userId, timestamp}) => userId === reader && Date.parse(timestamp) <= until)
    .map(({timestamp, type, title, text}) => ({
      timestamp,
      eventType: type,
      title,
      content: text(account),
    }))
  const events = uniqBy(
    [...told, ...drivingEvents(summary, account)],
    ({timestamp, title}) => `${timestamp} ${title}`,
  )
  return sortBy(events, ['timestamp'])
}
