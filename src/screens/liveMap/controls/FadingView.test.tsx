import {render, screen} from '@testing-library/react'
import {makeMutable} from 'react-native-reanimated'

import {FadingView, opacityBelow, visiblePartAt} from './FadingView'

test('an invisible view leaves presses to the map', () => {
  render(<FadingView animatedOpacity={makeMutable(0)} testID="unseen" />)
  expect(getComputedStyle(screen.getByTestId('unseen')).pointerEvents).toBe('none')
})

test.each([
  [300, 1],
  [400, 1],
  [425, 0.5],
  [450, 0],
  [700, 0],
])('below trips of %i points controls have the opacity %d', (position, opacity) => {
  const sheet = {position, snapPoints: [140, 400, 750]}
  expect(opacityBelow({isOfTrips: true, ...sheet})).toBe(opacity)
  expect(opacityBelow({isOfTrips: false, ...sheet})).toBe(1)
})

const known = {hasPosition: true, deviceIsProvisioning: false}
const unknown = {...known, hasPosition: false}
const withNewDevice = {...known, deviceIsProvisioning: true}

test.each([
  ['at a vehicle with a position', [known, unknown], 0, 1],
  ['a quarter of the way to one without', [known, unknown], 0.25, 0.75],
  ['there', [known, unknown], 1, 0],
  ['beyond it', [known, unknown], 1.4, 0],
  ['at the only vehicle', [known], 0, 1],
  ['halfway to one whose new device covers it', [known, withNewDevice], 0.5, 0.5],
  ['without vehicles', [], 0, 0],
])('%s', (_, vehicles, position, part) => {
  expect(visiblePartAt(position, vehicles, true)).toBe(part)
})

test('a new device stands beside the map of a tablet', () => {
  expect(visiblePartAt(0, [withNewDevice], false)).toBe(1)
})
