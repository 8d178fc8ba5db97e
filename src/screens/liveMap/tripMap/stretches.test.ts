import {
  type ActiveMarkerMovementReason,
  ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS as reasons,
} from '../map/activeMarkerMovement'
import {findStartOfGrowingLine} from '../map/useGrowingLineStart'
import {findColorForSpeed, findMissingStretch} from './stretches'

const band = (speed: number, color: string) => ({speed, color})
const rising = [band(0, 'a'), band(30, 'b'), band(60, 'c')]

test.each([
  ['at the bound of a band', rising, 30, 'b'],
  ['just below it', rising, 29.9, 'a'],
  ['above the last band', rising, 75, 'c'],
  ['below the first band', [band(10, 'a')], 5, '#9e9e9e'],
  ['without bands', undefined, 40, '#9e9e9e'],
  ['behind a faster band', [band(0, 'a'), band(50, 'b'), band(30, 'c')], 40, 'a'],
  ['at two bands of one bound', [band(0, 'a'), band(20, 'b'), band(20, 'c')], 25, 'c'],
  ['unknown', rising, undefined, 'a'],
])('a speed %s', (_, bands, speed, color) => {
  expect(findColorForSpeed(bands, speed)).toBe(color)
})

const at = (latitude: number) => ({latitude, longitude: 0, speed: latitude})

test.each<[ActiveMarkerMovementReason, number[], start: number, untold: number[] | null]>([
  [reasons.REGULAR_UPDATE_ANIMATED_5_SECONDS_CONFIG, [3, 4], 3, [2, 3]],
  [reasons.FALLBACK_DISTANCE_BASED_ANIMATED_5_SECONDS_CONFIG, [3, 4], 3, [2, 3]],
  [reasons.TO_SECOND_LAST_IMMEDIATE_AND_FURTHER_ANIMATED_5_SECONDS_CONFIG, [3, 4, 5], 4, null],
  [reasons.PARKED_IMMEDIATE_5_SECONDS_CONFIG, [3, 4], 4, null],
  [reasons.REGULAR_UPDATE_15_SECONDS_CONFIG, [3, 4], 4, null],
  // The vehicle's previous report, and not the position of the other vehicle's marker.
  [reasons.VEHICLE_SWITCHED, [3, 4], 9, null],
])('after the move "%s" over %j the line begins at %i', (reason, points, start, untold) => {
  const move = {
    reason,
    locationSnapshots: points.map(at),
    contextualPastLocationSnapshot: at(2),
    secondLastLocationSnapshot: at(9),
  }
  expect(findStartOfGrowingLine(move)).toEqual(at(start))
  const stretch = findMissingStretch(move)
  expect(stretch && [stretch.start.latitude, stretch.end.latitude]).toEqual(untold)
  expect(stretch?.speed).toBe(untold?.[0])
})

test('the line of a newly chosen vehicle that has only reported once begins at its marker', () => {
  const move = {
    reason: reasons.VEHICLE_SWITCHED,
    locationSnapshots: [3, 4].map(at),
    contextualPastLocationSnapshot: null,
    secondLastLocationSnapshot: null,
  }
  expect(findStartOfGrowingLine(move)).toEqual(at(4))
})
