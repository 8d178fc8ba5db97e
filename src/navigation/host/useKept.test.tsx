/*
 * Tests that what a screen keeps outlives its window but not the screen itself. `cleanup` unmounts
 * everything as the loss of a window would, and the next `render` draws the same host state anew.
 */
import {act, cleanup, fireEvent, render, screen} from '@testing-library/react'

import {useWindow} from '@/platform/appWindow/appWindow'

import {HostedScreens} from './HostedScreens'
import type {BareComponent} from './host.types'
import {screenHost} from './screenHost'

/**
 * The extension is spelled out so that this file is loaded and not `useKept.web.ts`, which keeps
 * nothing.
 */
const {useKeptState} = jest.requireActual<typeof import('./useKept')>('./useKept.ts')

const Form: BareComponent = () => {
  const [name, setName] = useKeptState('name', () => '')
  return <input value={name} onChange={({target}) => setName(target.value)} />
}
screenHost.register('Map', () => () => null, Form)
screenHost.register('Form', () => Form, Form)

function Window() {
  useWindow()
  return <HostedScreens />
}

const field = () => screen.getByRole<HTMLInputElement>('textbox')
const enter = (value: string) => fireEvent.change(field(), {target: {value}})
const openForm = () => act(() => screenHost.push('Map', {component: {name: 'Form', id: 'Form'}}))

test('what was entered is there again in another window, but not once its screen has closed', async () => {
  render(<Window />)
  await act(() => screenHost.setRoot({stack: {children: [{component: {name: 'Map', id: 'Map'}}]}}))
  await openForm()
  enter('Ana')
  cleanup()
  render(<Window />)
  expect(field().value).toBe('Ana')

  enter('Anna')
  cleanup()
  // Popped while nothing is drawn, so 'Anna' has to be dropped by the listener on the host state.
  // The form opened next has the same id but a new key.
  await screenHost.pop('Form')
  render(<Window />)
  await openForm()
  expect(field().value).toBe('')
})
