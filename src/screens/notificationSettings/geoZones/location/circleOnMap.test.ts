import {getDistance} from 'geolib'

import {toMetres, toPoints, zoomAfter} from './circleOnMap'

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

test('a circle that is drawn smaller covers as much of the ground', () => {
  const zoom = zoomAfter({points: toPoints(402.336, chicago), zoom: chicago.zoom}, 150)
  expect(toMetres(150, {...chicago, zoom})).toBeCloseTo(402.336)
})
