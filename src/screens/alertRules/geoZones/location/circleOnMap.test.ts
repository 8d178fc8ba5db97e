import {getDistance} from 'geolib'

import {fitCircle, toMetres, toPoints} from './circleOnMap'

const chicago = {latitude: 41.88, zoom: 15.825}
const usa = {latitude: 39.828175, zoom: 4}

test.each([
  ['a quarter of a mile', 402.336, chicago],
  ['the middle of the USA', 1_200_000, usa],
])('%s is as wide on the map as on the ground, and read back as it was', (_, metres, view) => {
  const points = toPoints(metres, view)
  expect(toMetres(points, view)).toBeCloseTo(metres, 3)

  const longitude = (points / (256 * 2 ** view.zoom)) * 360
  const {latitude} = view
  const onGround = getDistance({latitude, longitude: 0}, {latitude, longitude})
  expect(Math.abs(onGround / metres - 1)).toBeLessThan(0.01)
})

test('the map is zoomed out until the circle fits, and never in', () => {
  const {points, zoom} = fitCircle(402.336, chicago, 150)
  expect(points).toBe(150)
  expect(zoom).toBeLessThan(chicago.zoom)
  expect(toMetres(points, {...chicago, zoom})).toBeCloseTo(402.336)
  expect(fitCircle(100, chicago, 150)).toEqual({points: toPoints(100, chicago), zoom: chicago.zoom})
})
