/*
 * Pins down the two numbers behind fading controls: how far the trips sheet hides them, and how
 * much of the current place in the strip belongs to vehicles with a position.
 */
import {knownPartAt, opacityBelow} from './FadingView'

test.each([
  [300, 1],
  [400, 1],
  [425, 0.5],
  [450, 0],
  [700, 0],
])('below trips of %i points controls have the opacity %d', (position, opacity) => {
  // Fading starts at the middle snap point, 400, and ends 50 points higher, so 425 is halfway.
  const sheet = {position, snapPoints: [140, 400, 750]}
  expect(opacityBelow({isOfTrips: true, ...sheet})).toBe(opacity)
  expect(opacityBelow({isOfTrips: false, ...sheet})).toBe(1)
})

const known = {hasPosition: true}
const unknown = {hasPosition: false}

// A fractional position lies between two cards: at 0.25, three quarters still belong to the first.
test.each([
  ['at a vehicle with a position', [known, unknown], 0, 1],
  ['a quarter of the way to one without', [known, unknown], 0.25, 0.75],
  ['there', [known, unknown], 1, 0],
  ['beyond it', [known, unknown], 1.4, 0],
  ['at the only vehicle', [known], 0, 1],
  ['without vehicles', [], 0, 0],
])('%s', (_, vehicles, position, part) => {
  expect(knownPartAt(position, vehicles)).toBe(part)
})
