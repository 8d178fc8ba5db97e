import {fireEvent, render, screen} from '@testing-library/react'

import {MarkerContext} from '@/components/Map/browser/markerContext'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {isIOS} from '@/platform/device/operatingSystem'

import {TripEventMapViewCallout} from './TripEventMapViewCallout'

jest.mock('@/platform/device/operatingSystem', () => ({
  ...jest.requireActual('@/platform/device/operatingSystem'),
  isIOS: jest.fn(),
}))
jest.mock('@/components/Map/browser/surface', () => ({
  useSurface: () => ({presses: {on: () => () => {}}}),
}))
const showOverlay = jest.spyOn(ThrottleNavigation, 'showOverlay').mockReturnValue()

test.each([
  {system: 'Android', onIOS: false, pressed: 'Hard Braking60 mphLocation ›8:30:25 PM'},
  {system: 'iOS', onIOS: true, pressed: 'Location ›'},
])('on $system the address opens by a press on "$pressed"', ({onIOS, pressed}) => {
  jest.mocked(isIOS).mockReturnValue(onIOS)
  const marker = {isOpen: true, place: document.body, addCallout: () => () => {}}
  render(
    <MarkerContext value={marker}>
      <TripEventMapViewCallout
        title="Hard Braking"
        timestamp="8:30:25 PM"
        latitude={41.9}
        longitude={-87.6}
      >
        <p>60 mph</p>
      </TripEventMapViewCallout>
    </MarkerContext>,
  )
  const button = screen.getByRole('button')
  expect(button.textContent).toBe(pressed)
  fireEvent.keyDown(button, {key: 'Enter'})
  expect(showOverlay.mock.lastCall?.[0].component).toMatchObject({
    name: 'UpdatableAddressBottomCardSheetOverlay',
    passProps: {title: 'Hard Braking', latitude: 41.9, longitude: -87.6},
  })
})
