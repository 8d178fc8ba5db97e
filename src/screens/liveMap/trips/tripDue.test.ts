import {isTripDue, type TripNeed} from './tripDue'

const none: TripNeed = {
  isInUse: true,
  vehicleId: 'V1',
  tripId: undefined,
  hasSummary: false,
  colouring: 'bands',
  coloursBy: undefined,
  isUnselectedTripMode: false,
  hasNoTrips: false,
}
const shown: TripNeed = {...none, tripId: 'T1', hasSummary: true}
const away: TripNeed = {...none, isUnselectedTripMode: true}

test.each<[string, TripNeed | undefined, TripNeed, boolean]>([
  ['the sheet opens', undefined, none, true],
  ['it opens behind another one', undefined, {...none, isInUse: false}, false],
  ['it comes to the front again', {...shown, isInUse: false}, shown, true],
  ['it shows another vehicle', shown, {...none, vehicleId: 'V2'}, true],
  ['it closes', shown, {...none, vehicleId: undefined}, false],
  ['nothing changes', shown, {...shown}, false],

  ['another trip is selected', shown, {...shown, tripId: 'T2', hasSummary: false}, true],
  ['a trip is selected before the latest one has come', none, {...none, tripId: 'T2'}, true],
  ['the latest trip has come', none, shown, false],
  ['the sheet starts over', shown, none, true],
  [
    'a trip is selected behind another sheet',
    shown,
    {...shown, tripId: 'T2', isInUse: false},
    false,
  ],

  ['the trip is to be coloured differently', shown, {...shown, colouring: 'speedLimit'}, true],
  ['the service tells the speed bands', shown, {...shown, coloursBy: 'A'}, false],
  ['they are changed', {...shown, coloursBy: 'A'}, {...shown, coloursBy: 'B'}, true],
  ['they come with the trip', {...none, coloursBy: 'A'}, {...shown, coloursBy: 'B'}, false],
  ['the first trip appears', {...none, hasNoTrips: true}, none, true],
  ['there turns out to be no trip', none, {...none, hasNoTrips: true}, false],

  ['the user puts the trip away', shown, away, false],
  ['the sheet comes to the front without one', {...away, isInUse: false}, away, false],
  ['the first trip appears after that', {...away, hasNoTrips: true}, away, true],
  ['that trip is selected', away, shown, false],
  ['the user selects one again', away, {...shown, hasSummary: false}, true],
])('when %s', (_what, before, now, isDue) => {
  expect(isTripDue(before, now)).toBe(isDue)
})
