import {act, fireEvent, render, screen, within} from '@testing-library/react'
import {Text} from 'react-native'

import {DEFAULT_BACK_BUTTON_ID, goBack} from './goBack'
import {HostedScreens} from './HostedScreens'
import type {BareComponent, HostEvents, ScreenOptions} from './host.types'
import {useIsFocusedInHost, useTopBarButtonPress} from './hostedInstance'
import {screenHost} from './screenHost'

const draws: string[] = []
const presses: string[] = []

function register(name: string, navigationOptions: ScreenOptions = {}) {
  const Screen: BareComponent = () => {
    draws.push(name)
    useTopBarButtonPress('save', () => presses.push(name))
    return <Text>{`${name} ${useIsFocusedInHost() ? 'focused' : 'covered'}`}</Text>
  }
  Screen.navigationOptions = navigationOptions
  screenHost.register(name, () => Screen, Screen)
}

const saving: ScreenOptions = {
  topBar: {title: {text: 'Care'}, rightButtons: [{id: 'save', text: 'Save'}]},
}
register('Map')
register('Care', saving)
register('Banner', {overlay: {interceptTouchOutside: false}})
register('Busy')

const component = (name: string) => ({component: {name, id: name}})
const showMap = () => screenHost.setRoot({stack: {children: [component('Map')]}})

beforeEach(async () => {
  render(<HostedScreens />)
  await act(showMap)
  await act(screenHost.dismissAllOverlays)
  draws.length = 0
  presses.length = 0
})

test('a pushed screen takes the focus and hides the one below, which is not drawn anew', async () => {
  await act(() => screenHost.push('Map', component('Care')))
  expect(screen.getByText('Care focused')).toBeTruthy()
  expect(screen.getByText('Map covered').closest('[inert]')).toBeTruthy()

  draws.length = 0
  act(() => screenHost.mergeOptions('Care', {topBar: {title: {text: 'Oil change'}}}))
  expect(screen.getByRole('heading', {name: 'Oil change'})).toBeTruthy()
  expect(draws).toEqual([])

  fireEvent.click(screen.getByRole('button', {name: 'Save'}))
  expect(presses).toEqual(['Care'])
  fireEvent.click(screen.getByRole('button', {name: 'Back'}))
  expect(screen.getByText('Map focused')).toBeTruthy()
})

test('Escape closes a modal unless it must not be left', async () => {
  await act(() => screenHost.showModal({stack: {children: [component('Care')]}}))
  await act(async () => screenHost.mergeOptions('Care', {modal: {swipeToDismiss: false}}))
  await act(async () => fireEvent.keyDown(document.body, {key: 'Escape'}))
  expect(within(screen.getByRole('dialog')).getByText('Care focused')).toBeTruthy()

  await act(async () => screenHost.mergeOptions('Care', {modal: {swipeToDismiss: true}}))
  await act(async () => fireEvent.keyDown(document.body, {key: 'Escape'}))
  expect(screen.getByText('Map focused')).toBeTruthy()
})

test('an overlay that blocks has everything below out of reach, and alone hears Back and Escape', async () => {
  const isInReach = (text: string) => screen.getByText(text).closest('[inert]') === null
  await act(() => screenHost.push('Map', component('Care')))
  await act(() => screenHost.showOverlay(component('Banner')))
  expect(isInReach('Care focused')).toBe(true)
  await act(() => screenHost.showOverlay(component('Busy')))
  expect(['Care focused', 'Banner focused', 'Busy focused'].map(isInReach)).toEqual([
    false,
    false,
    true,
  ])

  const heard: unknown[] = []
  const stop = screenHost.on('buttonPressed', event => heard.push(event))
  await act(async () => fireEvent.keyDown(document.body, {key: 'Escape'}))
  await act(async () => goBack())
  stop()
  expect(heard).toEqual(Array(2).fill({componentId: 'Busy', buttonId: DEFAULT_BACK_BUTTON_ID}))
  expect(screen.getByText('Care focused')).toBeTruthy()
})

test('commands answer once their change is drawn, and report it', async () => {
  const events: unknown[] = []
  const listen = <Name extends keyof HostEvents>(name: Name) =>
    screenHost.on(name, event => events.push([name, event]))
  const stops = [listen('commandCompleted'), listen('appeared'), listen('disappeared')]

  await act(async () => {
    expect(await screenHost.push('Map', component('Care'))).toBe('Care')
    await expect(screenHost.push('Map', component('Unknown'))).rejects.toThrow('Unknown')
    await expect(screenHost.dismissModal('Care')).rejects.toThrow('Care')
  })
  for (const stop of stops) stop()
  await act(() => screenHost.pop('Care'))

  expect(events).toEqual([
    ['disappeared', {componentId: 'Map'}],
    ['appeared', {componentId: 'Care'}],
    ['commandCompleted', {commandName: 'push'}],
  ])
})
