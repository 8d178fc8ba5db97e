import {act, fireEvent, render, screen} from '@testing-library/react'
import {Alert} from 'react-native'

import {noteInput} from '../presses/userPause'
import {orderButtons, safeButton} from './AlertCard'
import {DialogHost} from './DialogHost'
import {showActionSheet, showAlert} from './dialogs'
import type {AlertButton} from './dialogs.types'
import {besideAnchor} from './sheetPlacement'

const look = {
  surface: '#ffffff',
  border: '#dddddd',
  text: '#000000',
  secondaryText: '#666666',
  interactive: '#0000ff',
  destructive: '#ff0000',
  regularFont: 'Arial',
  boldFont: 'Arial',
  maxFontScale: 1,
}

const cancel: AlertButton = {text: 'Cancel', style: 'cancel'}
const remove: AlertButton = {text: 'Delete', style: 'destructive'}
const notes: AlertButton = {text: 'Notes'}
const install: AlertButton = {text: 'Install'}

test.each([
  {given: [install, cancel], android: 'Install Cancel', ios: 'Cancel Install', enter: 'Install'},
  {given: [remove, cancel], android: 'Delete Cancel', ios: 'Cancel Delete', enter: 'Cancel'},
  {
    given: [cancel, notes, install],
    android: 'Cancel Notes Install',
    ios: 'Notes Install Cancel',
    enter: 'Install',
  },
])('buttons as each system orders them: $android', ({given, android, ios, enter}) => {
  const texts = (buttons: AlertButton[]) => buttons.map(({text}) => text).join(' ')
  expect(texts(orderButtons(given, false))).toBe(android)
  expect(texts(orderButtons(given, true))).toBe(ios)
  expect(safeButton(given)?.text).toBe(enter)
})

test('alerts come one at a time, and only a cancelable one can be left without a button', () => {
  render(<DialogHost look={look} />)
  const pressed: string[] = []
  const button = (text: string) => ({text, onPress: () => pressed.push(text)})
  const pressEscape = () => fireEvent.keyDown(screen.getByRole('alertdialog'), {key: 'Escape'})

  act(() => {
    showAlert('First', 'Message', [{...button('No'), style: 'cancel'}, button('Yes')])
    showAlert('Second')
    showAlert('Third', undefined, [button('Fine')], {cancelable: true})
  })
  expect(screen.getAllByRole('alertdialog')).toHaveLength(1)
  expect(document.activeElement?.textContent).toBe('Yes')
  pressEscape()
  expect(pressed).toEqual(['No'])

  pressEscape()
  fireEvent.click(screen.getByRole('button', {name: 'OK'}))
  expect(screen.getByRole('alertdialog', {name: 'Third'})).toBeTruthy()
  pressEscape()
  expect(screen.queryByRole('alertdialog')).toBeNull()
  expect(pressed).toEqual(['No'])
})

test('an alert that no press has caused waits until no other is open, and is dropped if it no longer applies', async () => {
  jest.useFakeTimers()
  render(<DialogHost look={look} />)
  noteInput()
  let isSignedIn = true
  const show = (title: string) =>
    showAlert(title, '', undefined, {isUninvited: true, isStillWanted: () => isSignedIn})
  show('News')
  await act(() => jest.advanceTimersByTimeAsync(900))
  expect(screen.queryByText('News')).toBeNull()
  await act(() => jest.advanceTimersByTimeAsync(200))
  expect(screen.getByText('News')).toBeTruthy()

  // It comes in time to wait behind the question whose answer makes it unwanted.
  act(() => {
    showAlert('Log out?', '', [{text: 'Log Out', onPress: () => (isSignedIn = false)}])
    show('Private news')
  })
  await act(() => jest.advanceTimersByTimeAsync(2000))
  fireEvent.click(screen.getByRole('button', {name: 'OK'}))
  fireEvent.click(screen.getByRole('button', {name: 'Log Out'}))
  await act(() => jest.advanceTimersByTimeAsync(2000))
  expect(screen.queryByText('Private news')).toBeNull()
  jest.useRealTimers()
})

test("Android's own alerts wait for each other, and for the user to come back: then the open one comes again", () => {
  const {DialogHost: PhoneDialogHost} =
    jest.requireActual<typeof import('./DialogHost')>('./DialogHost.tsx')
  const show = jest.spyOn(Alert, 'alert').mockImplementation(() => {})
  const titles = () => show.mock.calls.map(([title]) => title)
  const window = render(<PhoneDialogHost look={look} />)
  const signIn = jest.fn()

  act(() => {
    showAlert('Your session has expired', undefined, [{text: 'Sign in', onPress: signIn}])
    showAlert('No connection')
  })
  expect(titles()).toEqual(['Your session has expired'])
  const visibility = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden')
  fireEvent(document, new Event('visibilitychange'))
  // Android reports this of the window's end.
  act(() => show.mock.lastCall?.[3]?.onDismiss?.())
  window.unmount()
  render(<PhoneDialogHost look={look} />)
  expect(titles()).toHaveLength(1)
  visibility.mockRestore()
  fireEvent(document, new Event('visibilitychange'))
  expect(titles()).toEqual(['Your session has expired', 'Your session has expired'])

  act(() => show.mock.lastCall?.[2]?.[0]?.onPress?.())
  expect(signIn).toHaveBeenCalledTimes(1)
  expect(titles().at(-1)).toBe('No connection')
  act(() => show.mock.lastCall?.[3]?.onDismiss?.())
  expect(titles()).toHaveLength(3)
})

test('an action sheet runs the chosen option, and nothing when it is left', () => {
  render(<DialogHost look={look} />)
  const chosen: string[] = []
  const option = (title: string) => ({title, onPress: () => chosen.push(title)})
  const show = () =>
    act(() => showActionSheet({title: 'Trip', options: [option('Tag'), option('Delete')]}))
  const sheet = () => screen.queryByRole('dialog', {name: 'Trip'})

  show()
  fireEvent.click(screen.getByRole('button', {name: 'Delete'}))
  expect(sheet()).toBeNull()
  show()
  fireEvent.click(screen.getByRole('button', {name: 'Cancel'}))
  expect(sheet()).toBeNull()
  show()
  fireEvent.keyDown(screen.getByRole('dialog', {name: 'Trip'}), {key: 'Escape'})
  expect(sheet()).toBeNull()
  expect(chosen).toEqual(['Delete'])
})

test.each([
  {button: {x: 760, y: 20}, placement: {left: 472, top: 50, maxHeight: 494}},
  {button: {x: 10, y: 500}, placement: {left: 8, bottom: 100, maxHeight: 492}},
])('a sheet beside the button at $button stays in the window', ({button, placement}) => {
  const window = {width: 800, height: 600}
  expect(besideAnchor({...button, width: 30, height: 30}, window, 48)).toMatchObject(placement)
})
