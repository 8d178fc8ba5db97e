/*
 * Tests the scanning hook with a real store and without a camera. Each test reads a code, takes
 * the dispatched action from the spy and answers it by hand, so the order of events is under its
 * control.
 */
import {act, renderHook} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'

import {isIOS} from '@/platform/device/operatingSystem'
import {createStatusAction} from '@/state/requests/actions'

import {answered} from '../../../../../test/answered'
import {createListeningStore} from '../../../../../test/createListeningStore'
import {useScannedDevice} from './useScannedDevice'

jest.mock('@/platform/device/operatingSystem', () => ({
  ...jest.requireActual('@/platform/device/operatingSystem'),
  isIOS: jest.fn(),
}))

/**
 * Has 15 digits, because the hook ignores codes that are not 15 or 10 characters long.
 */
const imei = '123456789012345'

function setUp() {
  const store = createListeningStore()
  const dispatch = jest.spyOn(store, 'dispatch')
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  )
  const {result} = renderHook(() => useScannedDevice('a'), {wrapper})
  return {store, dispatch, result}
}

test('a device is shown at once, and the camera stays until it has taken the picture for it', async () => {
  jest.mocked(isIOS).mockReturnValue(true)
  const {store, dispatch, result} = setUp()
  // Replaced as soon as the promise below is created, so the test decides when the picture is
  // ready.
  let finishPicture = (_: string) => {}
  const picture = new Promise<string>(resolve => {
    finishPicture = resolve
  })
  // No camera is rendered, so the ref is filled by hand.
  result.current.camera.current = {takePicture: () => picture}
  const seen = () => {
    const {imei, isCameraOpen, picture} = result.current
    return {imei, isCameraOpen, picture}
  }

  await act(async () => result.current.read(imei))
  // Has to be taken before the answer is dispatched, which would become the last call itself.
  const action = dispatch.mock.lastCall![0]
  await act(async () => {
    store.dispatch(answered(action, {imei}))
  })
  // The device is known, but the pending picture keeps the camera open.
  expect(seen()).toEqual({imei, isCameraOpen: true, picture: undefined})

  dispatch.mockClear()
  // The camera still sees the barcode.
  await act(async () => result.current.read(imei))
  expect(dispatch).not.toHaveBeenCalled()

  await act(async () => finishPicture('picture'))
  expect(seen()).toEqual({imei, isCameraOpen: false, picture: 'picture'})
})

test('a code that the camera still sees is not sent again and again in an expired session', async () => {
  // No picture is taken, so only the lookup matters here.
  jest.mocked(isIOS).mockReturnValue(false)
  const {store, dispatch, result} = setUp()
  await act(async () => result.current.read(imei))
  const action = dispatch.mock.lastCall![0]
  const payload = {config: {headers: {authorization: 'token'}}, response: {status: 401}}
  await act(async () => {
    store.dispatch(createStatusAction('ERROR', {action, payload}))
  })
  // Forgets the first lookup, so that a second one would be noticed. No device was found, so it is
  // the remembered code that has to stop the repeated read.
  dispatch.mockClear()
  await act(async () => result.current.read(imei))
  expect(dispatch).not.toHaveBeenCalled()
})
