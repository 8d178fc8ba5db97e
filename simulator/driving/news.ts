import {maxBy} from 'es-toolkit'

import {describePlace} from '../city/roads'
import {
  formatDistance,
  formatFuelEconomy,
  formatSpeed,
  inDistance,
  type Units,
} from '../service/units'
import {findDrivingEvents} from '../trips/drivingEvents'
import {describeSpeedChange, TITLES} from '../trips/events'
import {describeTrip} from '../trips/summary'
import {lastPoint, type News, type TripRecord} from '../trips/TripRecord'
import type {DriveAlerts, Iso, Level, RoutePoint} from '../types'

type Rules = DriveAlerts['tripSummary']

/** mph per second */
const HARD: Record<Level['value'], number> = {light: 5, moderate: 6, excessive: 8}

const HARD_CHANGES = [
  {rule: 'hardBraking', events: 'hardBrakingEvents', type: 'HARD_BRAKING'},
  {rule: 'hardAcceleration', events: 'hardAccelerationEvents', type: 'HARD_ACCELERATION'},
] as const

const aboutDrive = (
  type: string,
  title: string,
  timestamp: Iso,
  text: (units: Units) => string,
): News => ({source: 'drive', type, title, timestamp, text})

function findHardChanges(points: RoutePoint[], {tripSummary}: DriveAlerts) {
  const wanted = HARD_CHANGES.filter(({rule}) => tripSummary[rule].enabled)
  if (wanted.length === 0) return []
  const found = findDrivingEvents(points)
  return wanted.flatMap(({rule, events, type}) =>
    found[events]
      .filter(({value}) => value >= HARD[tripSummary[rule].value])
      .map(event =>
        aboutDrive(type, TITLES[rule], event.timestamp, units => describeSpeedChange(event, units)),
      ),
  )
}

function findFastDriving(points: RoutePoint[], {enabled, value}: Rules['maxSpeed']) {
  if (!enabled) return []
  const isTooFast = (point: RoutePoint | undefined) => point && point.actualSpeed > value
  return points
    .filter((point, index) => index > 0 && isTooFast(point) && !isTooFast(points[index - 1]))
    .map(point =>
      aboutDrive(
        'MAX_SPEED',
        'Fast drive',
        point.timestamp,
        units => `${formatSpeed(point.actualSpeed, units)} at ${describePlace(point)}`,
      ),
    )
}

export const findStartNews = ({points: [start]}: TripRecord, {tripStart}: DriveAlerts): News[] =>
  tripStart.enabled
    ? [aboutDrive('TRIP_START', 'Trip started', start.timestamp, () => describePlace(start))]
    : []

/** What the user's rules tell about a part of a trip. */
export const findWayNews = (points: RoutePoint[], alerts: DriveAlerts): News[] => [
  ...findHardChanges(points, alerts),
  ...findFastDriving(points, alerts.tripSummary.maxSpeed),
]

const excess = ({actualSpeed, postedSpeed}: RoutePoint) =>
  postedSpeed > 0 ? actualSpeed - postedSpeed : 0

function findSpeeding({points}: TripRecord, {enabled, threshold}: DriveAlerts['speedLimits']) {
  const worst = enabled && maxBy(points, excess)
  return worst && excess(worst) > threshold ? worst : undefined
}

/** What the user's rules tell when a trip has ended. */
export function findEndNews(trip: TripRecord, alerts: DriveAlerts): News[] {
  if (!trip.end) return []
  const {timestamp} = trip.end
  const destination = describePlace(lastPoint(trip))
  const {milesDriven, idleTime, fuelEconomy} = alerts.tripSummary
  const news: News[] = []
  const add = (type: string, title: string, text: (units: Units) => string) =>
    news.push(aboutDrive(type, title, timestamp, text))

  const worst = findSpeeding(trip, alerts.speedLimits)
  if (worst) {
    add('SPEED_LIMIT_THRESHOLD_EXCEEDED', 'Over the speed limit', units => {
      const allowed = inDistance(worst.postedSpeed, units)
      return `${formatSpeed(worst.actualSpeed, units)} where ${allowed} are allowed, at ${describePlace(worst)}`
    })
  }
  if (milesDriven.enabled && trip.miles > milesDriven.value) {
    add(
      'MILES_DRIVEN',
      'Long drive',
      units => `${formatDistance(trip.miles, units)} to ${destination}`,
    )
  }
  if (idleTime.enabled || fuelEconomy.enabled) {
    const {totalIdlingTime, fuelEconomy: mpg = 0} = describeTrip(trip, () => ({}))
    const minutes = Math.floor(totalIdlingTime / 60)
    if (idleTime.enabled && totalIdlingTime > idleTime.value * 60) {
      add('IDLE_TIME', 'Long idling', () => `${minutes} minutes on the way to ${destination}`)
    }
    if (fuelEconomy.enabled && (mpg < fuelEconomy.valueMin || mpg > fuelEconomy.valueMax)) {
      add(
        'FUEL_ECONOMY',
        'Fuel economy',
        units => `${formatFuelEconomy(mpg, units)} to ${destination}`,
      )
    }
  }
  if (alerts.tripEnd.enabled) add('TRIP_END', 'Trip ended', () => destination)
  return news
}
