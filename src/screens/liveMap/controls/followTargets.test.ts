import {type CameraState, type CameraTarget, FREE} from '../camera/nextCamera'
import {chooseTargets, findLostTarget} from './followTargets'

const cards = {
  areCardsOnTop: true,
  hasTrip: false,
  isTripInProgress: false,
  isUnselectedTripMode: false,
  locatedVehicles: 3,
}
const trips = {...cards, areCardsOnTop: false}

test.each<[string, typeof cards, CameraTarget[]]>([
  ['beside the cards', cards, ['vehicles', 'vehicle']],
  ['beside the cards with one vehicle on the map', {...cards, locatedVehicles: 1}, ['vehicle']],
  ['beside a finished trip', {...trips, hasTrip: true}, ['trip']],
  ['beside a trip', {...trips, hasTrip: true, isTripInProgress: true}, ['trip', 'vehicle']],
  ['beside trips after one was put away', {...trips, isUnselectedTripMode: true}, ['vehicle']],
  ['beside trips that are still loading', trips, []],
])('%s', (_, situation, targets) => {
  expect(chooseTargets(situation)).toEqual(targets)
})

const AT_TRIP: CameraState = {state: 'free', target: null, hasHint: false}
const following = (target: CameraTarget): CameraState => ({state: 'following', target})

test.each<[string, CameraState, CameraState, boolean, CameraTarget | null]>([
  ['leaves a trip', following('trip'), FREE, false, 'trip'],
  ['leaves all vehicles for the phone', following('vehicles'), FREE, true, 'vehicles'],
  ['leaves the vehicle', following('vehicle'), FREE, false, 'vehicle'],
  ['shows the phone beside the vehicle', following('vehicle'), FREE, true, null],
  ['goes to a trip to come', following('vehicle'), AT_TRIP, false, null],
  ['stays free', FREE, FREE, false, null],
  ['follows something else', following('vehicle'), following('trip'), false, null],
])('the camera %s', (_, before, now, isPhoneShown, lost) => {
  expect(findLostTarget(before, now, isPhoneShown)).toBe(lost)
})
