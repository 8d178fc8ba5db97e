import {act, renderHook} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {location} from '@/platform/location/location'
import {askForLocationPermission} from '@/platform/location/locationServices'
import {rootReducer} from '@/state/rootReducer'

import {usePhoneLocationOption} from './usePhoneLocationOption'

jest.mock('@/navigation/context/useIsScreenFocused', () => ({useIsScreenFocused: () => true}))
jest.mock('@/platform/location/locationServices', () => ({askForLocationPermission: jest.fn()}))
jest.mock('@/platform/location/location', () => ({location: {readPermission: jest.fn()}}))

function open() {
  const store = createStore(rootReducer)
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  )
  const {result} = renderHook(usePhoneLocationOption, {wrapper})
  return {
    toggle: () => act(() => result.current.toggle()),
    isOn: () => result.current.isOn,
    isStored: () => store.getState().megaMap.alwaysShowDeviceLocation,
  }
}

test.each([
  {isAllowed: true, presses: 1, becomes: true},
  {isAllowed: false, presses: 1, becomes: false},
  {isAllowed: true, presses: 2, becomes: false},
])('the user is asked: %j', async ({isAllowed, presses, becomes}) => {
  let answer = (_: boolean) => {}
  jest.mocked(askForLocationPermission).mockReturnValue(
    new Promise(resolve => {
      answer = resolve
    }),
  )
  const {isOn, isStored, toggle} = open()
  for (let press = 1; press <= presses; press++) {
    toggle()
    expect([isOn(), isStored()]).toEqual([press === 1, false])
  }
  await act(async () => answer(isAllowed))
  expect([isOn(), isStored()]).toEqual([becomes, becomes])
})

test.each(['granted', 'denied'] as const)('he returns from the settings: %s', async status => {
  jest.mocked(location.readPermission).mockResolvedValue({status, accuracy: 'fine'})
  const {isOn, isStored} = open()
  for (const state of ['hidden', 'visible'] as const) {
    jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state)
    await act(async () => document.dispatchEvent(new Event('visibilitychange')))
  }
  expect([isOn(), isStored()]).toEqual([status === 'granted', status === 'granted'])
})
