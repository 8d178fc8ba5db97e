import type {Coordinate} from '@/components/Map/map.types'
import type {IconName} from '@/icons/drawings'
import {tellDuration} from '@/platform/dates/tellDuration'
import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import {round} from '@/state/preferredUnits/round'
import {tellSpeed} from '@/state/preferredUnits/tellFigures'
import type {SpeedEvent, TripSummary} from '@/state/trips/trip'

type Detail = readonly [label: string, text: string]

interface EventKind {
  name: 'idleEvent' | 'hardAccelerationEvent' | 'hardBrakingEvent' | 'maxSpeedCoordinate'
  icon: IconName
  title: string
  /** Of its callout. */
  minHeight: number
}

/** Something that happened on the way. A long trip has hundreds: each is put into words only when the user asks. */
export interface ShownEvent {
  kind: EventKind
  coordinate: Coordinate
  timestamp: string
  tell: (units: PreferredUnits) => readonly Detail[]
}

const idling: EventKind = {name: 'idleEvent', icon: 'idling', title: 'Idle Time', minHeight: 85}
const acceleration: EventKind = {
  name: 'hardAccelerationEvent',
  icon: 'rapidAcceleration',
  title: 'Rapid Acceleration',
  minHeight: 100,
}
const braking: EventKind = {
  name: 'hardBrakingEvent',
  icon: 'hardBraking',
  title: 'Hard Braking',
  minHeight: 100,
}
const fastest: EventKind = {
  name: 'maxSpeedCoordinate',
  icon: 'speedometer',
  title: 'Max Speed',
  minHeight: 85,
}

/** In the order in which they are drawn, the last one on top. */
export const toShownEvents = ({
  hardAccelerationEvents,
  hardBrakingEvents,
  idleEvents,
  maxSpeed,
}: TripSummary): ShownEvent[] => [
  ...idleEvents.map(({value, ...event}) => ({
    ...event,
    kind: idling,
    tell: () => [['Duration:', tellDuration(value)]] as const,
  })),
  ...hardAccelerationEvents.map(event => ({
    ...event,
    kind: acceleration,
    tell: tellChange('Acceleration:', event),
  })),
  ...hardBrakingEvents.map(event => ({
    ...event,
    kind: braking,
    tell: tellChange('Deceleration:', event),
  })),
  ...(maxSpeed?.coordinate
    ? [
        {
          ...maxSpeed,
          kind: fastest,
          tell: (units: PreferredUnits) =>
            [['Speed:', tellSpeed(maxSpeed.value, units, 'MPH')]] as const,
        },
      ]
    : []),
]

const tellChange =
  (label: string, {speedAfter, speedBefore, value}: SpeedEvent) =>
  (units: PreferredUnits) => {
    const before = round(0, units.toPreferredDistance(speedBefore))
    return [
      ['Speed:', `${before} to ${tellSpeed(speedAfter, units, 'MPH')}`],
      [label, `${tellSpeed(value, units, 'MPH')}/s`],
    ] as const
  }
