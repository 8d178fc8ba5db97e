import {shownMarkers} from './shownMarkers'

const vehicleIds = [...'abcdefghij']
const selection = {
  vehicleIds,
  currentIndex: 0,
  selectedVehicleId: 'a',
  isOnlySelectedShown: false,
  isPastTripShown: false,
}

test.each([
  ['the first card', selection, 'abcd', 'efghij'],
  ['a card further on', {...selection, currentIndex: 5, selectedVehicleId: 'f'}, 'cdefghi', 'abj'],
  ['a swipe away from the selected one', {...selection, currentIndex: 9}, 'ghij', 'abcdef'],
  ['a sheet over the cards', {...selection, isOnlySelectedShown: true}, 'a', ''],
  ['a trip of the past', {...selection, isOnlySelectedShown: true, isPastTripShown: true}, '', ''],
])('with %s', (_, shown, full, plain) => {
  const inOrder = (ids: string) =>
    [...ids].map(vehicleId => ({vehicleId, index: vehicleIds.indexOf(vehicleId)}))
  expect(shownMarkers(shown)).toEqual({full: inOrder(full), plain: inOrder(plain)})
})
