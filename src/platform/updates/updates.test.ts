import {fetchUpdateAsync, reloadAsync} from 'expo-updates'

import type {ApplicationState} from '../appState/appState.types'
import type {Updates} from './updates.types'

let mockReport = (_state: ApplicationState) => {}
jest.mock('../appState/appState', () => ({
  appState: {
    current: () => 'active',
    onChange(listener: typeof mockReport) {
      mockReport = listener
      return () => {}
    },
  },
}))
jest.mock('expo-updates', () => ({
  isEnabled: true,
  checkForUpdateAsync: async () => ({isAvailable: true}),
  fetchUpdateAsync: jest.fn(),
  reloadAsync: jest.fn(),
}))

const {updates: phoneUpdates}: {updates: Updates} = jest.requireActual('./updates.ts')

test('a downloaded update waits until the user has been away long enough, and loses no input', async () => {
  jest.useFakeTimers()
  let isFormChanged = true
  phoneUpdates.waitWhile(() => isFormChanged)
  await phoneUpdates.install({whenAwayFor: 40_000})
  expect(fetchUpdateAsync).toHaveBeenCalled()
  const pass = (state: ApplicationState, milliseconds: number) => {
    mockReport(state)
    jest.advanceTimersByTime(milliseconds)
  }
  pass('active', 60_000)
  pass('inactive', 1000)
  pass('active', 1000)
  pass('background', 39_000)
  pass('active', 60_000)
  pass('inactive', 1000)
  pass('active', 1000)
  pass('background', 40_000)
  pass('active', 1000)
  isFormChanged = false
  pass('inactive', 1000)
  await jest.advanceTimersByTimeAsync(60_000)
  expect(reloadAsync).not.toHaveBeenCalled()

  pass('background', 40_000)
  pass('active', 1000)
  await jest.advanceTimersByTimeAsync(0)
  expect(reloadAsync).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})
