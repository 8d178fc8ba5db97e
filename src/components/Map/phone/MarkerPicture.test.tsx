import {act, render} from '@testing-library/react'

import {DrawMarkerContext} from '../markerDrawing'

let load: () => void
jest.mock('react-native-web/dist/exports/Image', () => ({onLoad}: {onLoad: () => void}) => {
  load = onLoad
  return null
})

test('a marker is drawn again whenever its image has come, also for whoever returns to a covered map', () => {
  const {MarkerPicture} = jest.requireActual('../MarkerPicture.tsx')
  const draw = jest.fn()
  render(
    <DrawMarkerContext value={draw}>
      <MarkerPicture source="car.png" />
    </DrawMarkerContext>,
  )
  act(() => load())
  const before = draw.mock.calls.length
  act(() => load())
  expect(draw.mock.calls.length).toBe(before + 1)
})
