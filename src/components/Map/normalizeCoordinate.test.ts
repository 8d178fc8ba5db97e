import {type AnyCoordinate, normalizeCoordinate} from './normalizeCoordinate'

test.each<[AnyCoordinate, number, number]>([
  [[3, 4], 3, 4],
  [{latitude: 1, longitude: 2}, 1, 2],
  [{lat: 1, lng: 2}, 1, 2],
  [{lat: 1, lon: 2}, 1, 2],
  // 0 is a valid latitude and longitude.
  [{latitude: 0, lat: 5, longitude: 0, lng: 6}, 0, 0],
  [{latitude: null, lat: 0, longitude: null, lng: 0, lon: 7}, 0, 0],
])('%j lies at %d, %d', (place, latitude, longitude) => {
  expect(normalizeCoordinate(place)).toEqual({latitude, longitude})
})
