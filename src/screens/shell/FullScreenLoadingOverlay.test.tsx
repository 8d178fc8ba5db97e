import {act, render, screen, waitFor} from '@testing-library/react'
import {useState} from 'react'
import {Text} from 'react-native'

import {useBusyOverlay} from '@/components/Loading/useBusyOverlay'
import {goBack} from '@/navigation/host/goBack'
import {HostedScreens} from '@/navigation/host/HostedScreens'
import type {BareComponent} from '@/navigation/host/host.types'
import {screenHost} from '@/navigation/host/screenHost'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {defineStore} from '@/state/store'

import {FullScreenLoadingOverlay} from './FullScreenLoadingOverlay'

const setBusy: Record<string, (isBusy: boolean) => void> = {}

function register(name: string) {
  const Screen: BareComponent = () => {
    const [isBusy, setIsBusy] = useState(false)
    setBusy[name] = setIsBusy
    useBusyOverlay(isBusy)
    return <Text>{name}</Text>
  }
  screenHost.register(name, () => Screen, Screen)
}
register('Care')
register('Event')
screenHost.register(
  'FullScreenLoadingOverlay',
  () => FullScreenLoadingOverlay,
  FullScreenLoadingOverlay,
)

const layout = (name: string) => ({component: {name, id: name}})
const isCovered = () => screen.queryByLabelText('Loading') !== null
const set = (name: string, isBusy: boolean) => act(async () => setBusy[name]!(isBusy))

beforeEach(async () => {
  defineStore(() => createStoreWithTasks(function* () {}))
  render(<HostedScreens />)
  await act(() => screenHost.setRoot({stack: {children: [layout('Care')]}}))
  await act(() => screenHost.push('Care', layout('Event')))
})

test('the overlay stays until the last request has ended, and takes the back button', async () => {
  await set('Care', true)
  await set('Event', true)
  await set('Care', false)
  expect(isCovered()).toBe(true)

  await act(async () => goBack())
  expect(screen.getByText('Event')).toBeTruthy()
  await set('Event', false)
  expect(isCovered()).toBe(false)
})

test('it goes with the screen that was busy', async () => {
  await set('Event', true)
  await act(() => screenHost.pop('Event'))
  // The overlay stays until its animation has ended.
  await waitFor(() => expect(isCovered()).toBe(false))

  await set('Care', true)
  await act(() => screenHost.setRoot({stack: {children: [layout('Event')]}}))
  expect(isCovered()).toBe(false)
  await set('Event', true)
  expect(isCovered()).toBe(true)
})
