import type {CurrentVehicle} from '../cards/currentVehicle'
import type {ActiveMarkerMovementReason, LocationSnapshot} from '../map/activeMarkerMovement'
import {nextMove} from './nextMove'

/** A position some metres north on a road, at a given second. */
const at = (metres: number, second: number): LocationSnapshot => ({
  latitude: 41 + (metres / 6_371_000) * (180 / Math.PI),
  longitude: -87,
  locationLastUpdated: new Date(second * 1000).toISOString(),
})
const driving: CurrentVehicle = {
  id: 'a',
  isRunning: true,
  realTimeDataIntervalMs: 5000,
  latest: at(100, 5),
  secondLast: at(0, 0),
}
const next: CurrentVehicle = {...driving, latest: at(200, 10), secondLast: at(100, 5)}
const late = {...next, latest: at(200, 17)}

const marker = {latitude: at(60, 0).latitude, longitude: -87}
const initial = {latest: at(100, 5), secondLast: at(0, 0)}
type Way = ['jumps' | 'glides' | 'jumps, then glides', ActiveMarkerMovementReason]

test.each<[string, CurrentVehicle | null, CurrentVehicle, ...Way]>([
  [
    'is looked at for the first time',
    null,
    driving,
    'jumps, then glides',
    'toSecondLastImmediateAndFurtherAnimated_5SecondsConfig',
  ],
  [
    'is looked at before it has a history',
    null,
    {...driving, secondLast: null},
    'jumps',
    'fallbackDistanceBasedImmediate_5SecondsConfig',
  ],
  ['reports in time', driving, next, 'glides', 'regularUpdateAnimated_5SecondsConfig'],
  [
    'reports just in time',
    driving,
    {...next, latest: at(200, 11)},
    'glides',
    'regularUpdateAnimated_5SecondsConfig',
  ],
  [
    'turns on the spot',
    driving,
    {...driving, latest: {...at(100, 5), heading: 90}},
    'glides',
    'regularUpdateAnimated_5SecondsConfig',
  ],
  [
    'was further on by a report that was dated ahead',
    {...driving, latest: at(900, 99)},
    {...next, secondLast: at(900, 99)},
    'jumps',
    'fallbackDistanceBasedImmediate_5SecondsConfig',
  ],
  ['reports late', driving, late, 'glides', 'fallbackDistanceBasedAnimated_5SecondsConfig'],
  [
    'reports late, as far on as a glide goes',
    driving,
    {...late, latest: at(299.999, 17)},
    'glides',
    'fallbackDistanceBasedAnimated_5SecondsConfig',
  ],
  [
    'reports late from further on',
    driving,
    {...late, latest: at(301, 17)},
    'jumps',
    'fallbackDistanceBasedImmediate_5SecondsConfig',
  ],
  [
    'reports late, and a report was missed',
    driving,
    {...late, secondLast: at(150, 12)},
    'jumps, then glides',
    'toSecondLastImmediateAndFurtherAnimated_5SecondsConfig',
  ],
  [
    'reports late from further on, and a report was missed',
    driving,
    {...late, latest: at(400, 17), secondLast: at(150, 12)},
    'jumps',
    'toSecondLastImmediateAndFurtherImmediate_5SecondsConfig',
  ],
  [
    'has parked',
    driving,
    {...driving, isRunning: false},
    'jumps',
    'parkedImmediate_5SecondsConfig',
  ],
  [
    'reports every 15 seconds',
    driving,
    {...next, realTimeDataIntervalMs: 15_000},
    'jumps',
    'regularUpdate_15SecondsConfig',
  ],
  ['is another one', driving, {...next, id: 'b'}, 'jumps', 'vehicleSwitched'],
  [
    'had no position before',
    {...driving, latest: null, secondLast: null},
    {...driving, secondLast: null},
    'jumps',
    'fallbackDistanceBasedImmediate_5SecondsConfig',
  ],
])('when the vehicle %s', (_, before, vehicle, way, reason) => {
  const {destination, movement, start} = nextMove({before, initial, marker, vehicle})!
  const {latest, secondLast} = vehicle
  expect([movement.reason, start, destination]).toEqual([
    reason,
    {jumps: latest, glides: null, 'jumps, then glides': secondLast}[way],
    way === 'jumps' ? null : latest,
  ])
  const isViaMissedFix = reason.startsWith('toSecondLast')
  expect(movement.locationSnapshots.slice(1)).toEqual(
    isViaMissedFix ? [secondLast, latest] : [latest],
  )
})

test('a move starts where the marker is drawn, at the time of the fix before', () => {
  expect(nextMove({before: driving, initial, marker, vehicle: next})?.movement).toMatchObject({
    locationSnapshots: [{...driving.latest, ...marker}, next.latest],
    contextualPastLocationSnapshot: driving.secondLast,
    secondLastLocationSnapshot: next.secondLast,
  })
})

test('a vehicle that nobody knows the place of does not move', () => {
  const vehicle = {...next, latest: null}
  expect(nextMove({before: driving, initial, marker, vehicle})).toBeNull()
})
