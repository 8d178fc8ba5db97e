import {act, renderHook} from '@testing-library/react'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {Logger} from '@/platform/logger/Logger'
import {photoLibrary} from '@/platform/photos/photoLibrary'

import {useVehiclePhoto} from './useVehiclePhoto'

test.each([
  {name: 'a photo', pick: async () => 'file:///car.jpg', crops: 1, reports: 0},
  {name: 'none', pick: async () => null, crops: 0, reports: 0},
  {name: 'a failure', pick: () => Promise.reject(new Error('no library')), crops: 0, reports: 1},
])('the screen can be used again when the library answers with $name', async row => {
  const crop = jest.spyOn(ForwardNavigation, 'showModal').mockClear().mockResolvedValue('')
  const report = jest.spyOn(Logger, 'error').mockClear().mockReturnValue()
  let answer = () => {}
  jest.spyOn(photoLibrary, 'pick').mockImplementation(async () => {
    await new Promise<void>(resolve => {
      answer = resolve
    })
    return row.pick()
  })

  const {result} = renderHook(() => useVehiclePhoto('V1', () => {}))
  act(() => void result.current.choosePhoto())
  expect(result.current.isPicking).toBe(true)
  await act(async () => answer())
  expect(result.current.isPicking).toBe(false)
  expect([crop.mock.calls.length, report.mock.calls.length]).toEqual([row.crops, row.reports])
})
