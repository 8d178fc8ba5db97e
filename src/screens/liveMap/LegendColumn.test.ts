import {opacityAbove, shiftBeside} from './LegendColumn'

test.each([
  [300, 1],
  [400, 1],
  [425, 0.5],
  [450, 0],
  [700, 0],
])('below a sheet of %i points the legend has the opacity %d', (height, opacity) => {
  expect(opacityAbove(height, [140, 400, 750])).toBe(opacity)
})

test.each([
  [140, 0],
  [360, 184],
  [580, 368],
  [750, 368],
])('beside a sheet of %i points it moves by %i', (height, shift) => {
  expect(shiftBeside(height, [140, 750], 368)).toBe(shift)
})
