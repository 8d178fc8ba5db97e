import {act, cleanup, render, screen} from '@testing-library/react'
import {useEffect} from 'react'
import {Text} from 'react-native'

import {goBack} from '../host/goBack'
import {HostedScreens} from '../host/HostedScreens'
import type {BareComponent} from '../host/host.types'
import {useIsFocusedInHost} from '../host/hostedInstance'
import {screenHost} from '../host/screenHost'
import {useClose} from './useClose'

type Closings = {screen: () => void; modal: () => void}
const closings: Record<string, Closings> = {}

function register(name: string) {
  const Shown: BareComponent = () => {
    const [closeScreen, closeModal] = [useClose(), useClose('modal')]
    useEffect(() => {
      closings[name] = {screen: closeScreen, modal: closeModal}
    }, [closeScreen, closeModal])
    return useIsFocusedInHost() && <Text>{name}</Text>
  }
  screenHost.register(name, () => Shown, Shown)
}
for (const name of ['Map', 'List', 'Form', 'Card']) register(name)

const component = (name: string) => ({component: {name, id: name}})
const stack = (...names: string[]) => ({stack: {children: names.map(component)}})
const openForm = () => screenHost.showModal(stack('List', 'Form'))
const openCard = () => screenHost.showOverlay(component('Card'))
const inFront = () => screen.queryAllByText(/./).map(({textContent}) => textContent)

beforeEach(async () => {
  cleanup()
  await screenHost.setRoot(stack('Map'))
  render(<HostedScreens />)
})

test.each([
  {what: 'a screen', name: 'Form', open: openForm, whole: 'screen', left: ['List']},
  {what: 'a modal', name: 'Form', open: openForm, whole: 'modal', left: ['Map']},
  {what: 'an overlay', name: 'Card', open: openCard, whole: 'screen', left: ['Map']},
] as const)(
  '$what closes once, whatever has taken its place since',
  async ({name, open, whole, left}) => {
    await act(open)
    const close = closings[name]![whole]
    await act(async () => close())
    expect(inFront()).toEqual(left)

    await act(open)
    const before = inFront()
    await act(async () => close())
    expect(inFront()).toEqual(before)
  },
)

test('an answer that comes while the screen slides out closes nothing', async () => {
  await act(openForm)
  const close = closings.Form!.screen
  await act(async () => goBack())
  await act(async () => close())
  expect(inFront()).toEqual(['List'])
  // The only screen of a modal takes it along.
  await act(async () => closings.List!.screen())
  expect(inFront()).toEqual(['Map'])
})
