import {pluralizeByCount} from './pluralizeByCount'

test.each([
  [0, 'Trips', 'Trips'],
  [1, 'Trips', 'Trip'],
  [1.5, 'hour', 'hours'],
  [3, 'time', 'times'],
])('%d of "%s" is "%s"', (count, word, expected) => {
  expect(pluralizeByCount(count)(word)).toBe(expected)
})
