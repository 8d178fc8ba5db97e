import {coverOpacity} from './EmptyMapView'

const known = {hasPosition: true}
const unknown = {hasPosition: false}

test.each([
  ['between two positions', [known, known], 0.5, 0],
  ['between two without', [unknown, unknown], 0.5, 1],
  ['a quarter of the way to one without', [known, unknown], 0.25, 0.5],
  ['half the way to one without', [known, unknown], 0.5, 1],
  ['half the way back', [unknown, known], 0.5, 1],
  ['three quarters of the way back', [unknown, known], 0.75, 0.5],
  ['beyond the last one', [known, unknown], 1.4, 1],
  ['before the first one', [unknown, known], -0.3, 1],
  ['without vehicles', [], 0, 0],
])('%s', (_, vehicles, position, opacity) => {
  expect(coverOpacity(position, vehicles)).toBe(opacity)
})
