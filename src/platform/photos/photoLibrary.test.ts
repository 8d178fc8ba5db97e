import {openPicker} from 'react-native-image-crop-picker'

import {readAndroidPreference} from '../storage/androidPreferences'
import type {PhotoLibrary} from './photoLibrary.types'

jest.mock('react-native-image-crop-picker', () => ({openPicker: jest.fn()}))
jest.mock('../storage/androidPreferences', () => ({readAndroidPreference: jest.fn()}))

const {photoLibrary}: {photoLibrary: PhotoLibrary} = jest.requireActual('./photoLibrary.ts')
const isHandedOver = (path: string, secondsLater: number) =>
  jest
    .mocked(readAndroidPreference)
    .mockResolvedValue(`${Date.now() + secondsLater * 1000} ${path}`)

beforeEach(() => void jest.mocked(openPicker).mockReset())

test('a photo that comes after Android has ended the application is there at the next start, once', async () => {
  jest.mocked(openPicker).mockReturnValue(new Promise(() => {}))
  void photoLibrary.pick('V1')
  isHandedOver('content://photos/car 1', 5)
  expect(await photoLibrary.takeMissed()).toEqual({path: 'content://photos/car 1', subject: 'V1'})
  expect(await photoLibrary.takeMissed()).toBeNull()

  void photoLibrary.pick('V1')
  isHandedOver('content://photos/earlier', -5)
  expect(await photoLibrary.takeMissed()).toBeNull()
})

test.each([
  ['a photo', async () => ({path: 'file:///car.jpg'}), 'file:///car.jpg'],
  [
    'none',
    () => Promise.reject(Object.assign(new Error('left'), {code: 'E_PICKER_CANCELLED'})),
    null,
  ],
])('%s that the application has got is not missed', async (_, pick, path) => {
  jest.mocked(openPicker).mockImplementation(pick as typeof openPicker)
  expect(await photoLibrary.pick('V1')).toBe(path)
  isHandedOver('content://photos/car', 5)
  expect(await photoLibrary.takeMissed()).toBeNull()
})
