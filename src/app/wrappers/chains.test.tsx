import {act, cleanup, fireEvent, render, screen, waitFor} from '@testing-library/react'
import {takeEvery} from 'redux-saga/effects'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {HostedScreens} from '@/navigation/host/HostedScreens'
import {screenHost} from '@/navigation/host/screenHost'
import {Logger} from '@/platform/logger/Logger'
import {updates} from '@/platform/updates/updates'
import {setToken} from '@/state/authorization/actions'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {LOG_SCREEN_VIEW, logScreenView} from '@/state/firebaseAnalytics/actions'
import {
  setAppInstanceId,
  setInitialIsScreenFocusedData,
  setRecord,
  updateRecord,
} from '@/state/globalNavigationProps/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {Action} from '@/state/requests/actions'
import {defineStore, getStore} from '@/state/store'

import {registerNavigationComponents} from '../registry/registerNavigationComponents'
import {screenChain} from './chains'

const APP = '2024-03-05T14:07:09.123Z'

const draws: object[] = []
const focus: boolean[] = []
const actions: Action[] = []

function VehicleScreen() {
  const vehicleId = useGlobalNavigationProps('VehicleScreen', 'vehicleId')
  const {screenTopOffset} = useNavigationConstants()
  draws.push({vehicleId, screenTopOffset})
  return (
    <>
      <FocusRecorder />
      {vehicleId}
    </>
  )
}
VehicleScreen.navigationOptions = {topBar: {drawBehind: true}}

function FocusRecorder() {
  focus.push(useIsScreenFocused())
  return null
}

const TripScreen = () => 'Trip'

function BrokenScreen(): never {
  throw new Error('broken')
}

const component = (name: string) => ({component: {name, id: name}})
const stack = (id: string, ...names: string[]) => ({stack: {id, children: names.map(component)}})

registerNavigationComponents(...screenChain)({
  VehicleScreen: () => VehicleScreen,
  TripScreen: () => TripScreen,
  BrokenScreen: () => BrokenScreen,
})

beforeEach(async () => {
  // Otherwise the host would draw the screens of the previous test.
  await screenHost.setRoot(stack('root', 'TripScreen'))
  defineStore(() =>
    createStoreWithTasks(function* () {
      yield takeEvery('*', (action: Action) => {
        actions.push(action)
      })
    }),
  )
  getStore().dispatch(setToken('token'))
  getStore().dispatch(setAppInstanceId(APP))
  render(<HostedScreens />)
  draws.length = 0
  focus.length = 0
  actions.length = 0
})

test('a screen is drawn once with its inputs, and again only when they change', async () => {
  const {dispatch} = getStore()
  dispatch(setRecord(APP, 'VehicleScreen', {vehicleId: 'V1', time: 'S'}))
  await act(() => screenHost.setRoot(stack('root', 'VehicleScreen')))
  await screen.findByText('V1')
  const first = {vehicleId: 'V1', screenTopOffset: 56}
  expect(draws).toEqual([first])

  await act(() => screenHost.showModal(stack('over', 'TripScreen')))
  await act(() => screenHost.dismissModal('over'))
  act(() => {
    dispatch(updateRecord(APP, 'VehicleScreen', {time: 'T'}))
  })
  expect(draws).toEqual([first])
  expect(focus).toEqual([true, false, true])
  const views = actions.filter(({type}) => type === LOG_SCREEN_VIEW)
  expect(views).toEqual(
    ['Vehicle', 'Trip', 'Vehicle'].map(name =>
      logScreenView({screen_name: name, screen_class: name}),
    ),
  )

  act(() => {
    dispatch(updateRecord(APP, 'VehicleScreen', {vehicleId: 'V2'}))
  })
  expect(draws).toEqual([first, {...first, vehicleId: 'V2'}])
})

test('a screen that a link shows beneath a modal is not focused before the modal is gone', async () => {
  const cover = {isScreenFocused: false, shownModal: 'over'}
  getStore().dispatch(setInitialIsScreenFocusedData(APP, 'VehicleScreen', cover))
  await act(() => screenHost.setRoot(stack('root', 'VehicleScreen')))
  await act(() => screenHost.showModal(stack('over', 'TripScreen')))
  expect(focus).not.toContain(true)

  await act(() => screenHost.dismissModal('over'))
  expect(focus.at(-1)).toBe(true)
})

test('screens that fail have the application started again once the user knows', async () => {
  jest.spyOn(console, 'error').mockReturnValue()
  const report = jest.spyOn(Logger, 'error').mockReturnValue()
  // A restart leaves nothing of the application.
  const restart = jest.spyOn(updates, 'restart').mockImplementation(async () => cleanup())
  await act(() => screenHost.setRoot(stack('root', 'BrokenScreen')))
  await act(() => screenHost.showModal(stack('over', 'BrokenScreen')))
  expect(report).toHaveBeenCalledWith(new Error('broken'))
  expect(screen.getAllByText('Whoops!')).toHaveLength(1)
  expect(restart).not.toHaveBeenCalled()

  fireEvent.click(screen.getByText('OK'))
  await waitFor(() => expect(restart).toHaveBeenCalledTimes(1))
})
