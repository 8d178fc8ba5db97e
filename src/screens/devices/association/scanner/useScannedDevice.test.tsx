import {act, renderHook} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'

import {isIOS} from '@/platform/device/operatingSystem'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {watchOutcomes} from '@/state/requests/outcomes'

import {answered} from '../../../../../test/answered'
import {useScannedDevice} from './useScannedDevice'

jest.mock('@/platform/device/operatingSystem', () => ({
  ...jest.requireActual('@/platform/device/operatingSystem'),
  isIOS: jest.fn(),
}))

test('a device is shown at once, and the camera stays until it has taken the picture for it', async () => {
  jest.mocked(isIOS).mockReturnValue(true)
  const {start, store} = createStoreWithTasks(watchOutcomes)
  start()
  const dispatch = jest.spyOn(store, 'dispatch')
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  )
  const {result} = renderHook(() => useScannedDevice('a'), {wrapper})
  let finishPicture = (_: string) => {}
  const picture = new Promise<string>(resolve => {
    finishPicture = resolve
  })
  result.current.camera.current = {takePicture: () => picture}
  const seen = () => {
    const {imei, isCameraOpen, picture} = result.current
    return {imei, isCameraOpen, picture}
  }

  const imei = '123456789012345'
  await act(async () => result.current.read(imei))
  const action = dispatch.mock.lastCall![0]
  await act(async () => {
    store.dispatch(answered(action, {imei}))
  })
  expect(seen()).toEqual({imei, isCameraOpen: true, picture: undefined})

  dispatch.mockClear()
  // The camera still sees the barcode.
  await act(async () => result.current.read(imei))
  expect(dispatch).not.toHaveBeenCalled()

  await act(async () => finishPicture('picture'))
  expect(seen()).toEqual({imei, isCameraOpen: false, picture: 'picture'})
})
