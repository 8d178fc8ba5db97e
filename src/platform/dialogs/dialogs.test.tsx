import {act, fireEvent, render, screen} from '@testing-library/react'

import {orderButtons, safeButton} from './AlertCard'
import {DialogHost} from './DialogHost'
import {showActionSheet, showAlert} from './dialogs'
import type {AlertButton} from './dialogs.types'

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

test('leaving an action sheet chooses the option that cancels', () => {
  render(<DialogHost look={look} />)
  const chosen: number[] = []
  const show = () =>
    showActionSheet(
      {title: 'Tag', options: ['Delete Tag', 'Cancel'], cancelButtonIndex: 1},
      index => chosen.push(index),
    )
  act(show)
  fireEvent.click(screen.getByRole('button', {name: 'Delete Tag'}))
  act(show)
  fireEvent.keyDown(screen.getByRole('dialog', {name: 'Tag'}), {key: 'Escape'})
  expect(chosen).toEqual([0, 1])
})
