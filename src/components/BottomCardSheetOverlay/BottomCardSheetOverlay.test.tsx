import {act, fireEvent, render, screen, waitFor} from '@testing-library/react'
import {createRef} from 'react'
import {createStore} from 'redux'

import {registerNavigationComponents} from '@/app/registry/registerNavigationComponents'
import {overlayChain} from '@/app/wrappers/chains'
import {Text} from '@/components/Text/Text'
import {HostedScreens} from '@/navigation/host/HostedScreens'
import {screenHost} from '@/navigation/host/screenHost'
import {setAppInstanceId} from '@/state/globalNavigationProps/actions'
import {rootReducer} from '@/state/rootReducer'
import {defineStore, getStore} from '@/state/store'

import {type BottomCardSheetHandle, BottomCardSheetOverlay} from './BottomCardSheetOverlay'

const card = createRef<BottomCardSheetHandle>()
const events: string[] = []
const record = (event: string) => () => {
  events.push(screen.queryByText('400 State Street') ? `${event} too early` : event)
}

function AddressOverlay() {
  return (
    <BottomCardSheetOverlay
      ref={card}
      name="Vehicle Location"
      height={200}
      onDismiss={record('dismissed')}
    >
      <Text>400 State Street</Text>
    </BottomCardSheetOverlay>
  )
}
AddressOverlay.navigationOptions = BottomCardSheetOverlay.navigationOptions

test('the callback of a closing card runs once the card and its overlay are gone', async () => {
  defineStore(() => ({store: createStore(rootReducer)}))
  getStore().dispatch(setAppInstanceId('test'))
  registerNavigationComponents(...overlayChain)({AddressOverlay: () => AddressOverlay})
  render(<HostedScreens />)
  const open = async () => {
    await act(() => screenHost.showOverlay({component: {name: 'AddressOverlay'}}))
    await screen.findByText('400 State Street')
  }

  await open()
  act(() => card.current?.dismiss(record('next screen')))
  // The action still runs if the user presses again while the card closes.
  fireEvent.keyDown(document.body, {key: 'Escape'})
  await waitFor(() => expect(events).toEqual(['dismissed', 'next screen']))

  // A double tap opens the card, and a press beside it closes it.
  await open()
  const pressBeside = () => {
    const area = document.querySelector('[tabindex="-1"] [tabindex="-1"]')
    if (area) fireEvent.click(area)
  }
  pressBeside()
  await act(() => new Promise(done => setTimeout(done, 500)))
  expect(screen.queryByText('400 State Street')).not.toBeNull()
  await waitFor(() => {
    pressBeside()
    expect(events).toEqual(['dismissed', 'next screen', 'dismissed'])
  })
})
