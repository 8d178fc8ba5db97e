/*
 * Checks which layer `movementBetween` picks, and in which phase, with each list written as a
 * string whose last letter is the top layer.
 */
import {movementBetween} from './useMotion'

/**
 * The character code serves as key: 'ab' gives 97 and 98.
 */
const layers = (keys: string) => [...keys].map(key => ({key: key.charCodeAt(0)}))

test.each([
  ['a push', 'a', 'ab', 'b entering'],
  ['the first modal', '', 'a', 'a entering'],
  ['a pop', 'ab', 'a', 'b leaving'],
  ['a pop of several', 'abc', 'a', 'c leaving'],
  ['the last modal going', 'a', '', 'a leaving'],
  ['a covered screen going', 'abc', 'ac', null],
  ['a replaced stack', 'ab', 'cd', null],
])('%s', (_, before, after, expected) => {
  const movement = movementBetween(layers(before), layers(after))
  expect(movement && `${String.fromCharCode(movement.item.key)} ${movement.phase}`).toBe(expected)
})
