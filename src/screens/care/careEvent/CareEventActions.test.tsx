import {act, fireEvent, render, screen, waitFor} from '@testing-library/react'
import {Provider} from 'react-redux'

import {HostedScreens} from '@/navigation/host/HostedScreens'
import type {BareComponent} from '@/navigation/host/host.types'
import {screenHost} from '@/navigation/host/screenHost'
import {showActionSheet} from '@/platform/dialogs/dialogs'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {createStatusAction} from '@/state/requests/actions'
import {watchOutcomes} from '@/state/requests/outcomes'
import {defineStore, getStore} from '@/state/store'

import {CareEventActions} from './CareEventActions'

jest.mock('@/platform/dialogs/dialogs')

test('after a skip without an answer, the page can be used again', async () => {
  defineStore(() => createStoreWithTasks(watchOutcomes))
  const store = getStore()
  const Overlay: BareComponent = () => <p>Busy</p>
  const Page: BareComponent = () => (
    <Provider store={store}>
      <CareEventActions
        event={{_id: '1', vehicleId: 'a', displayName: 'Oil change', status: 'overdue'}}
      />
    </Provider>
  )
  screenHost.register('FullScreenLoadingOverlay', () => Overlay, Overlay)
  screenHost.register('CareEventScreen', () => Page, Page)
  render(<HostedScreens />)
  await act(() => screenHost.setRoot({stack: {children: [{component: {name: 'CareEventScreen'}}]}}))

  fireEvent.click(screen.getByRole('button', {name: 'Skip this Care Event'}))
  const [{options}] = jest.mocked(showActionSheet).mock.lastCall!
  await act(async () => options[0]!.onPress())
  await screen.findByText('Busy')
  const [action] = store.getState().careEvents.loading
  await act(async () => void store.dispatch(createStatusAction('ABORT', {action: action!})))
  await waitFor(() => expect(screen.queryByText('Busy')).toBeNull())
  expect(screen.getByRole('button', {name: 'Complete'})).toBeTruthy()
})
