/*
 * Checks that the controls follow a sheet only between its two lowest snap points, here 140 and
 * 400.
 */
import {liftedHeight} from './leadingSheet'

test.each([
  ['closed', 0, 140],
  ['at its lowest', 140, 140],
  ['on its way', 300, 300],
  ['half open', 400, 400],
  ['over the controls', 700, 400],
])('controls over a sheet that is %s', (_, position, height) => {
  expect(liftedHeight({position, snapPoints: [140, 400, 750]})).toBe(height)
})
