import {act, fireEvent, render, screen} from '@testing-library/react'
import {Text} from 'react-native'

import {HostedScreens} from '@/navigation/host/HostedScreens'
import type {BareComponent, TopBarButton} from '@/navigation/host/host.types'
import {useIsFocusedInHost, useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'

import {cancelButton} from './cancelButton'
import {closeButton} from './closeButton'

const heard: string[] = []

function register(name: string, leftButtons: readonly TopBarButton[] = []) {
  const Screen: BareComponent = () => {
    useTopBarButtonPress('leave', () => heard.push(name))
    return useIsFocusedInHost() && <Text>{`${name} in front`}</Text>
  }
  Screen.navigationOptions = {topBar: {leftButtons}}
  screenHost.register(name, () => Screen, Screen)
}
register('Map')
register('List')
register('Form', [cancelButton('leave')])
register('Page', [closeButton('leave')])

const stack = (...names: string[]) => ({
  stack: {children: names.map(name => ({component: {name, id: name}}))},
})

test.each([
  {label: 'Cancel', name: 'Form'},
  {label: 'Close', name: 'Page'},
])('"$label" closes the whole modal, and the screen may do more', async ({label, name}) => {
  await screenHost.setRoot(stack('Map'))
  render(<HostedScreens />)
  await act(() => screenHost.showModal(stack('List', name)))
  heard.length = 0
  await act(async () => fireEvent.click(screen.getByRole('button', {name: label})))
  expect(screen.getByText('Map in front')).toBeTruthy()
  expect(heard).toEqual([name])
})
