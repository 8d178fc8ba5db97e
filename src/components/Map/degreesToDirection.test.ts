import {degreesToDirection} from './degreesToDirection'

test.each([
  [22.4, 'North'],
  [22.5, 'Northeast'],
  [180, 'South'],
  [337.4, 'Northwest'],
  [337.5, 'North'],
  [360, 'North'],
])('%d degrees lead %s', (degrees, direction) => {
  expect(degreesToDirection(degrees)).toBe(direction)
})
