import {decideEntry, type Entry} from './entry'

test.each<[Parameters<typeof decideEntry>[0], Entry]>([
  [{isSignedIn: false, firstVehicleId: 'a', vehicleId: 'a'}, 'signIn'],
  [{isSignedIn: true, firstVehicleId: 'a', vehicleId: 'b'}, 'map'],
  [{isSignedIn: true, firstVehicleId: 'a', vehicleId: undefined}, 'firstVehicle'],
  [{isSignedIn: true, firstVehicleId: undefined, vehicleId: 'a'}, 'noVehicles'],
  // Vehicles that are not loaded yet are not missing.
  [{isSignedIn: true, firstVehicleId: null, vehicleId: undefined}, 'map'],
])('%j sees %s', (visitor, entry) => {
  expect(decideEntry(visitor)).toBe(entry)
})
