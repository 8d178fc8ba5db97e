import {fractionAtPoint, fractionOfValue, outlineOfArc, pointOnArc, valueAtFraction} from './arc'

const WIDTH = 344

test.each([
  ['the left end', 0, {x: 22, y: 172}],
  ['the top', 0.5, {x: 172, y: 22}],
  ['the right end', 1, {x: 322, y: 172}],
])('%s is found from both sides', (_name, fraction, {x, y}) => {
  const point = pointOnArc(WIDTH, fraction)
  expect(point.x).toBeCloseTo(x)
  expect(point.y).toBeCloseTo(y)
  expect(fractionAtPoint(WIDTH, x, y)).toBeCloseTo(fraction)
})

test.each([
  ['within the arc, its direction counts', {x: 172, y: 150}, 0.5],
  ['below it on the left, the left end', {x: 100, y: 400}, 0],
  ['below it on the right, the right end', {x: 180, y: 400}, 1],
])('of a finger %s', (_name, {x, y}, fraction) => {
  expect(fractionAtPoint(WIDTH, x, y)).toBeCloseTo(fraction)
})

const whole = [0, 1] as const
const middle = [0.25, 0.75] as const

test.each([
  ['a value in the middle half', {range: [0, 40], movementRange: middle}, 10, 0.375, 10],
  ['a value beyond the range', {range: [0, 40], movementRange: middle}, 50, 0.75, 40],
  ['a value between two steps', {range: [0, 100], movementRange: whole, step: 1}, 42.6, 0.43, 43],
  // In kilometres per hour, the next band can leave a limit that is no whole number.
  ['a step beyond a limit', {range: [25.4, 45.4], movementRange: whole, step: 1}, 25.1, 0, 25.4],
  ['the only value there is', {range: [16, 16], movementRange: middle, step: 1}, 20, 0.25, 16],
] as const)('%s has its place', (_name, scale, value, fraction, shown) => {
  expect(fractionOfValue(value, scale)).toBeCloseTo(fraction)
  expect(valueAtFraction(fraction, scale)).toBeCloseTo(shown)
})

test('a stretch ends with the arc, and one without length is not drawn', () => {
  expect(outlineOfArc(WIDTH, 0.5, 3)).toBe(outlineOfArc(WIDTH, 0.5, 1))
  expect(outlineOfArc(WIDTH, 0.5, 0.5)).not.toContain('A')
})
