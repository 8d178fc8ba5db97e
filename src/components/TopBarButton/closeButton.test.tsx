import {act, render, screen} from '@testing-library/react'
import {useEffect} from 'react'
import {Text} from 'react-native'

import {HostedScreens} from '@/navigation/host/HostedScreens'
import type {BareComponent} from '@/navigation/host/host.types'
import {useIsFocusedInHost} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'

import {useCloseButton} from './closeButton'

const waysToClose: (() => void)[] = []
const Form: BareComponent = () => {
  const close = useCloseButton('cancel')
  useEffect(() => {
    waysToClose.push(close)
  }, [close])
  return <Text>{useIsFocusedInHost() ? 'There' : 'Leaving'}</Text>
}
screenHost.register('Form', () => Form, Form)

test('a late answer for a closed form does not close the next one', async () => {
  render(<HostedScreens />)
  const open = () =>
    act(() => screenHost.showModal({stack: {children: [{component: {name: 'Form', id: 'Form'}}]}}))
  await open()
  await act(() => screenHost.dismissModal('Form'))
  await open()
  const [closeFirst, closeSecond] = waysToClose
  await act(async () => closeFirst!())
  expect(screen.getByText('There')).toBeTruthy()
  await act(async () => closeSecond!())
  expect(screen.queryByText('There')).toBeNull()
})
