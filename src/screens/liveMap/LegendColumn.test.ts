import {shiftBeside} from './LegendColumn'

test.each([
  [140, 0],
  [360, 184],
  [580, 368],
  [750, 368],
])('beside a sheet of %i points it moves by %i', (height, shift) => {
  expect(shiftBeside(height, [140, 750], 368)).toBe(shift)
})
