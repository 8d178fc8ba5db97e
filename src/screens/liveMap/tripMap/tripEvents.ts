import type {Coordinate} from '@/components/Map/map.types'
import {notificationIcon} from '@/components/NotificationIcon/notificationIcons'
import type {IconName} from '@/icons/drawings'
import {formatDuration} from '@/platform/dates/formatDuration'
import {formatSpeed} from '@/state/preferredUnits/formatFigures'
import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import {round} from '@/state/preferredUnits/round'
import type {SpeedEvent, TripSummary} from '@/state/trips/trip'

type Detail = readonly [label: string, text: string]

interface EventKind {
  name: 'idleEvent' | 'hardAccelerationEvent' | 'hardBrakingEvent' | 'maxSpeedCoordinate'
  icon: IconName
  title: string
  /** The minimal height of its callout. */
  minHeight: number
}

/** An event of a trip. Its details are only formatted when the user opens it, because a long trip has hundreds
 * of events. */
export interface ShownEvent {
  kind: EventKind
  coordinate: Coordinate
  timestamp: string
  toDetails: (units: PreferredUnits) => readonly Detail[]
}

const idling: EventKind = {
  name: 'idleEvent',
  icon: notificationIcon('idleEvent').name,
  title: 'Idle Time',
  minHeight: 85,
}
const acceleration: EventKind = {
  name: 'hardAccelerationEvent',
  icon: notificationIcon('hardAcceleration').name,
  title: 'Rapid Acceleration',
  minHeight: 100,
}
const braking: EventKind = {
  name: 'hardBrakingEvent',
  icon: notificationIcon('hardBraking').name,
  title: 'Hard Braking',
  minHeight: 100,
}
const fastest: EventKind = {
  name: 'maxSpeedCoordinate',
  icon: notificationIcon('maxSpeed').name,
  title: 'Max Speed',
  minHeight: 85,
}

const isOnMap = <Reported extends Partial<Pick<ShownEvent, 'coordinate' | 'timestamp'>>>(
  event: Reported,
): event is Pick<ShownEvent, 'coordinate' | 'timestamp'> & Reported =>
  event.coordinate !== undefined && event.timestamp !== undefined

/** In drawing order, the last one on top. */
export const toShownEvents = ({
  hardAccelerationEvents = [],
  hardBrakingEvents = [],
  idleEvents = [],
  maxSpeed,
}: TripSummary): ShownEvent[] => [
  ...idleEvents.filter(isOnMap).map(({value, ...event}) => ({
    ...event,
    kind: idling,
    toDetails: () => (value === undefined ? [] : [['Duration:', formatDuration(value)] as const]),
  })),
  ...hardAccelerationEvents.filter(isOnMap).map(event => ({
    ...event,
    kind: acceleration,
    toDetails: toSpeedDetails('Acceleration:', event),
  })),
  ...hardBrakingEvents.filter(isOnMap).map(event => ({
    ...event,
    kind: braking,
    toDetails: toSpeedDetails('Deceleration:', event),
  })),
  ...(maxSpeed && isOnMap(maxSpeed)
    ? [
        {
          ...maxSpeed,
          kind: fastest,
          toDetails: (units: PreferredUnits) =>
            [['Speed:', formatSpeed(maxSpeed.value, units, 'MPH')]] as const,
        },
      ]
    : []),
]

const toSpeedDetails =
  (label: string, {speedAfter, speedBefore, value}: SpeedEvent) =>
  (units: PreferredUnits) => {
    const details: Detail[] = []
    if (speedBefore !== undefined && speedAfter !== undefined) {
      const before = round(0, units.toPreferredDistance(speedBefore))
      details.push(['Speed:', `${before} to ${formatSpeed(speedAfter, units, 'MPH')}`])
    }
    if (value !== undefined) details.push([label, `${formatSpeed(value, units, 'MPH')}/s`])
    return details
  }
