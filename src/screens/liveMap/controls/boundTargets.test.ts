import type {VehiclesMapBoundMode} from '../camera/cameraSettings'
import {type BoundTarget, chooseTargets, findLostTarget} from './boundTargets'

const cards = {
  areCardsOnTop: true,
  hasTrip: false,
  isTripInProgress: false,
  isUnselectedTripMode: false,
  locatedVehicles: 3,
}
const trips = {...cards, areCardsOnTop: false}

test.each<[string, typeof cards, BoundTarget[]]>([
  ['beside the cards', cards, ['vehicles', 'vehicle']],
  ['beside the cards with one vehicle on the map', {...cards, locatedVehicles: 1}, ['vehicle']],
  ['beside a finished trip', {...trips, hasTrip: true}, ['trip']],
  ['beside a trip', {...trips, hasTrip: true, isTripInProgress: true}, ['trip', 'vehicle']],
  ['beside trips after one was put away', {...trips, isUnselectedTripMode: true}, ['vehicle']],
  ['beside trips that are still loading', trips, []],
])('%s', (_, situation, targets) => {
  expect(chooseTargets(situation)).toEqual(targets)
})

test.each<[VehiclesMapBoundMode, VehiclesMapBoundMode, object, BoundTarget | null]>([
  ['trip', 'none', {}, 'trip'],
  ['vehicles', 'none', {isPhoneShown: true}, 'vehicles'],
  ['vehicle', 'none', {}, 'vehicle'],
  ['vehicle', 'none', {isPhoneShown: true}, null],
  ['vehicle', 'none', {skipRecenterCalloutRender: true}, null],
  ['none', 'none', {}, null],
  ['vehicle', 'trip', {}, null],
])('the camera goes from "%s" to "%s" %j', (before, mode, flags, lost) => {
  const {isPhoneShown = false, ...rest} = flags as {isPhoneShown?: boolean}
  expect(findLostTarget({mode: before}, {mode, ...rest}, isPhoneShown)).toBe(lost)
})
