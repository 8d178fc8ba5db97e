import {formatRadius} from './formatRadius'

test.each([
  [150, 'imperial', '492 Feet'],
  [153, 'imperial', '0.10 Miles'],
  [1609.34, 'imperial', '1 Mile'],
  [100, 'metric', '100 Meters'],
  [101, 'metric', '0.10 Kilometers'],
  [1000, 'metric', '1 Kilometer'],
  [1500, 'metric', '1.50 Kilometers'],
] as const)('%d metres are in %s units %s', (metres, system, text) => {
  expect(formatRadius(metres, system)).toBe(text)
})
