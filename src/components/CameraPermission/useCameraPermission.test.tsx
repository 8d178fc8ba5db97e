import {act, renderHook} from '@testing-library/react'

import {readCameraPermission, requestCameraPermission} from '@/platform/camera/cameraPermission'
import {showAlert} from '@/platform/dialogs/dialogs'

import {useCameraPermission} from './useCameraPermission'

jest.mock('@/platform/camera/cameraPermission', () => ({
  readCameraPermission: jest.fn(),
  requestCameraPermission: jest.fn(),
}))
jest.mock('@/platform/dialogs/dialogs', () => ({showAlert: jest.fn()}))

test.each([
  {before: 'granted', isAsked: false, answer: 'denied', isGranted: true},
  {before: 'undetermined', isAsked: true, answer: 'granted', isGranted: true},
  {before: 'denied', isAsked: true, answer: 'denied', isGranted: false},
] as const)('$before before, $answer when asked: $isGranted', async row => {
  jest.mocked(readCameraPermission).mockResolvedValue(row.before)
  jest.mocked(requestCameraPermission).mockClear().mockResolvedValue(row.answer)
  jest.mocked(showAlert).mockClear()

  const {result, rerender} = renderHook(useCameraPermission)
  expect(result.current).toBe(false)
  await act(async () => {})
  rerender()
  expect(result.current).toBe(row.isGranted)
  expect(requestCameraPermission).toHaveBeenCalledTimes(row.isAsked ? 1 : 0)
  expect(showAlert).toHaveBeenCalledTimes(row.isGranted ? 0 : 1)
})

test('a camera that the user has allowed in the settings is there when he returns', async () => {
  jest.mocked(readCameraPermission).mockResolvedValue('denied')
  jest.mocked(requestCameraPermission).mockResolvedValue('denied')
  const {result} = renderHook(useCameraPermission)
  await act(async () => {})
  expect(result.current).toBe(false)

  jest.mocked(readCameraPermission).mockResolvedValue('granted')
  const visibility = jest.spyOn(document, 'visibilityState', 'get')
  for (const state of ['hidden', 'visible'] as const) {
    visibility.mockReturnValue(state)
    await act(async () => document.dispatchEvent(new Event('visibilitychange')))
  }
  expect(result.current).toBe(true)
})
