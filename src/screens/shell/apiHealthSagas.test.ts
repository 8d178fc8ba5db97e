import {all, call} from 'redux-saga/effects'

import {screenHost} from '@/navigation/host/screenHost'
import {Logger} from '@/platform/logger/Logger'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {abortPendingRequests} from '@/state/requests/actions'
import {HttpFailure, httpClient} from '@/state/requests/httpClient'
import {asyncRequestSagas} from '@/state/requests/sagas'
import {reconstructed} from '@/state/router/actions'
import {defineStore, getStore} from '@/state/store'

import {apiHealthSagas} from './apiHealthSagas'

jest.mock('@/state/requests/httpClient', () => ({
  ...jest.requireActual('@/state/requests/httpClient'),
  httpClient: jest.fn(),
}))

let isReachable: boolean
const probes = () => jest.mocked(httpClient).mock.calls.length
const pass = (time: number) => jest.advanceTimersByTimeAsync(time)
function bringToFront(isInFront: boolean) {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(isInFront ? 'visible' : 'hidden')
  document.dispatchEvent(new Event('visibilitychange'))
}

beforeEach(() => {
  jest.useFakeTimers()
  isReachable = true
  jest.mocked(httpClient).mockImplementation(async () => {
    if (!isReachable) throw new HttpFailure('Network Error', 'ERR_NETWORK', {url: '/ping'})
    return {status: 200, data: '', headers: {}, config: {url: '/ping'}}
  })
  defineStore(() =>
    createStoreWithTasks(function* () {
      yield all([call(asyncRequestSagas), call(apiHealthSagas)])
    }),
  )
})
afterEach(() => {
  getStore().dispatch(abortPendingRequests())
  jest.restoreAllMocks()
})

test('the service is probed while the application is in front, whatever becomes of a probe', async () => {
  const {dispatch} = getStore()
  await pass(60_000)
  expect(probes()).toBe(0)

  dispatch(reconstructed())
  await pass(199)
  expect(probes()).toBe(0)
  await pass(1)
  expect(probes()).toBe(1)
  jest.mocked(httpClient).mockReturnValue(new Promise(() => {}))
  await pass(15_200)
  expect(probes()).toBe(2)

  dispatch(abortPendingRequests())
  await pass(15_200)
  expect(probes()).toBe(3)

  bringToFront(false)
  await pass(60_000)
  expect(probes()).toBe(3)
  dispatch(abortPendingRequests())
  bringToFront(true)
  await pass(200)
  expect(probes()).toBe(4)
})

test('a bar shows from the first probe that fails to the next that succeeds', async () => {
  const show = jest.spyOn(screenHost, 'showOverlay').mockImplementation(async () => 'bar')
  const dismiss = jest.spyOn(screenHost, 'dismissOverlay').mockImplementation(async id => id)
  jest.spyOn(Logger, 'error').mockReturnValue()
  getStore().dispatch(reconstructed())
  for (const [reachable, shown, dismissed] of [
    [true, 0, 0],
    [false, 1, 0],
    [false, 1, 0],
    [true, 1, 1],
    [true, 1, 1],
    [false, 2, 1],
  ] as const) {
    isReachable = reachable
    await pass(15_200)
    expect([show.mock.calls.length, dismiss.mock.calls.length]).toEqual([shown, dismissed])
  }

  // Rebuilding the screens has removed the bar.
  getStore().dispatch(reconstructed())
  await pass(0)
  expect(show).toHaveBeenCalledTimes(3)

  isReachable = true
  await pass(15_200)
  isReachable = false
  show.mockRejectedValueOnce(new Error('The code of the bar cannot be fetched'))
  await pass(2 * 15_200)
  expect(show).toHaveBeenCalledTimes(5)
})
