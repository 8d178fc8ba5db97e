import {defaultSpeedBandsColors, getNextColor} from './bandColors'
import {limitsBetween, nextSpeed} from './bandPlaces'

const mph = {highest: 120, spacing: 15}

test.each([
  [undefined, 0],
  [0, 15],
  [110, 120],
  [119, 120],
  // The speed is stored in miles and shown in kilometres.
  [119.2, null],
  [120, null],
])('after %s the next band begins at %s', (last, next) => {
  expect(nextSpeed(last, mph)).toBe(next)
})

test('a new band has the first colour that is free', () => {
  const [first, second, third] = defaultSpeedBandsColors
  expect(getNextColor([])).toBe(first.color)
  expect(getNextColor([first, third])).toBe(second.color)
  expect(getNextColor([{color: '#123456'}, second, first])).toBe(third.color)
})

test.each([
  [undefined, undefined, [0, 120]],
  [15, 30, [16, 29]],
  [undefined, 10, [0, 9]],
  [100, undefined, [101, 120]],
])('between %s and %s a band begins within %j', (previous, next, limits) => {
  expect(limitsBetween(previous, next, 120)).toEqual(limits)
})
