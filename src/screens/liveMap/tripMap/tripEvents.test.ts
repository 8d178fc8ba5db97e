import {createPreferredUnits} from '@/state/preferredUnits/preferredUnits'
import type {TripSummary} from '@/state/trips/trip'

import {toShownEvents} from './tripEvents'

const place = {coordinate: {latitude: 41, longitude: -87}, timestamp: '2026-09-04T13:30:00Z'}
const summary = {
  idleEvents: [
    {...place, value: 125_000},
    {timestamp: place.timestamp, value: 9000},
  ],
  hardAccelerationEvents: [{...place, speedBefore: 10, speedAfter: 30.4, value: 5}],
  hardBrakingEvents: [{...place, speedBefore: 32, speedAfter: 9, value: 7}],
  maxSpeed: {...place, value: 70},
} as unknown as TripSummary

test.each([
  [
    'imperial',
    [
      'idling Idle Time Duration: 2 minutes 5 seconds',
      'rapidAcceleration Rapid Acceleration Speed: 10 to 30 MPH Acceleration: 5 MPH/s',
      'hardBraking Hard Braking Speed: 32 to 9 MPH Deceleration: 7 MPH/s',
      'speedometer Max Speed Speed: 70 MPH',
    ],
  ],
  [
    'metric',
    [
      'idling Idle Time Duration: 2 minutes 5 seconds',
      'rapidAcceleration Rapid Acceleration Speed: 16 to 49 KM/H Acceleration: 8 KM/H/s',
      'hardBraking Hard Braking Speed: 51 to 14 KM/H Deceleration: 11 KM/H/s',
      'speedometer Max Speed Speed: 113 KM/H',
    ],
  ],
] as const)('events with a place are on the map, in %s units', (system, texts) => {
  const units = createPreferredUnits(system)
  const events = toShownEvents(summary).map(({kind, toDetails}) => [
    kind.icon,
    kind.title,
    ...toDetails(units).flat(),
  ])
  expect(events.map(words => words.join(' '))).toEqual(texts)
})
