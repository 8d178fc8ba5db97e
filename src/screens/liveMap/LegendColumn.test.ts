import {shiftBeside} from './LegendColumn'

test.each([
  [140, 750, 0],
  [360, 750, 184],
  [580, 750, 368],
  [750, 750, 368],
  [140, 300, 0],
  [300, 300, 368],
])('beside a sheet of %i points that goes up to %i it moves by %i', (height, top, shift) => {
  expect(shiftBeside(height, [140, top], 368)).toBe(shift)
})
