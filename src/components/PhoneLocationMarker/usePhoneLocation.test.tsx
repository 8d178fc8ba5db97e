import {act, fireEvent, renderHook, waitFor} from '@testing-library/react'

import {location} from '@/platform/location/location'
import type {PermissionStatus} from '@/platform/permissions/permissions.types'

import {usePhoneLocation} from './usePhoneLocation'

test('each visit of the user begins with the permission that he has given by then', async () => {
  const here = {latitude: 41.88, longitude: -87.63, accuracy: 10}
  const allow = (status: PermissionStatus) =>
    jest.spyOn(location, 'readPermission').mockResolvedValue({status, accuracy: 'fine'})
  jest.spyOn(location, 'readLastKnownPosition').mockResolvedValue(here)
  jest.spyOn(location, 'watchPosition').mockReturnValue(() => {})
  jest.spyOn(location, 'watchHeading').mockReturnValue(() => {})
  const leaveAndReturn = () => {
    for (const state of ['hidden', 'visible'] as const) {
      jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state)
      act(() => void fireEvent(document, new Event('visibilitychange')))
    }
  }

  allow('granted')
  const {result} = renderHook(usePhoneLocation)
  const shows = (position: object | null) =>
    waitFor(() => expect(result.current.position).toBe(position))
  await shows(here)
  allow('undetermined')
  leaveAndReturn()
  await shows(null)
  allow('granted')
  leaveAndReturn()
  await shows(here)
})
