import type {Coordinate} from '@/components/Map/map.types'
import type {IconName} from '@/icons/drawings'
import {tellDuration} from '@/platform/dates/tellDuration'
import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import {round} from '@/state/preferredUnits/round'
import {tellSpeed} from '@/state/preferredUnits/tellFigures'
import type {SpeedEvent, TripSummary} from '@/state/trips/trip'

const looks = {
  idleEvent: {icon: 'idling', title: 'Idle Time'},
  hardAccelerationEvent: {icon: 'rapidAcceleration', title: 'Rapid Acceleration'},
  hardBrakingEvent: {icon: 'hardBraking', title: 'Hard Braking'},
  maxSpeedCoordinate: {icon: 'speedometer', title: 'Max Speed'},
} satisfies Record<string, {icon: IconName; title: string}>

type Detail = readonly [label: string, text: string]

/** Something that happened on the way, as the map tells it. */
export interface ShownEvent {
  kind: keyof typeof looks
  icon: IconName
  title: string
  coordinate: Coordinate
  timestamp: string
  details: readonly Detail[]
}

const show = (
  kind: ShownEvent['kind'],
  {coordinate, timestamp}: Pick<ShownEvent, 'coordinate' | 'timestamp'>,
  ...details: Detail[]
): ShownEvent => ({kind, ...looks[kind], coordinate, timestamp, details})

/** In the order in which they are drawn, the last one on top. */
export function toShownEvents(summary: TripSummary, units: PreferredUnits): ShownEvent[] {
  const {hardAccelerationEvents, hardBrakingEvents, idleEvents, maxSpeed} = summary
  const tell = (mph: number) => tellSpeed(mph, units, 'MPH')
  const tellChange = ({speedAfter, speedBefore}: SpeedEvent): Detail => [
    'Speed:',
    `${round(0, units.toPreferredDistance(speedBefore))} to ${tell(speedAfter)}`,
  ]
  return [
    ...idleEvents.map(event => show('idleEvent', event, ['Duration:', tellDuration(event.value)])),
    ...hardAccelerationEvents.map(event =>
      show('hardAccelerationEvent', event, tellChange(event), [
        'Acceleration:',
        `${tell(event.value)}/s`,
      ]),
    ),
    ...hardBrakingEvents.map(event =>
      show('hardBrakingEvent', event, tellChange(event), [
        'Deceleration:',
        `${tell(event.value)}/s`,
      ]),
    ),
    ...(maxSpeed?.coordinate
      ? [show('maxSpeedCoordinate', maxSpeed, ['Speed:', tell(maxSpeed.value)])]
      : []),
  ]
}
