import {act, fireEvent, render, screen, waitFor} from '@testing-library/react'
import {createStore} from 'redux'

import {registerNavigationComponents} from '@/app/registry/registerNavigationComponents'
import {overlayChain} from '@/app/wrappers/chains'
import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {HostedScreens} from '@/navigation/host/HostedScreens'
import {screen as opened} from '@/navigation/rootLayout'
import {deleteAlert, fetchAlerts} from '@/state/alerts/actions'
import {setAppInstanceId} from '@/state/globalNavigationProps/actions'
import {createStatusAction, isRequestAction} from '@/state/requests/actions'
import {type RootState, rootReducer} from '@/state/rootReducer'
import {defineStore, getStore} from '@/state/store'

import {answered} from '../../../test/answered'
import {AlertsBottomCardSheetOverlay} from './AlertsBottomCardSheetOverlay'

// The height of the card depends on that of the window, which is 0 in tests.
jest.mock('@/components/Window/WindowDimensionsProvider', () => ({
  ...jest.requireActual('@/components/Window/WindowDimensionsProvider'),
  useWindowDimensions: () => ({width: 390, height: 844}),
}))

test.each([
  {name: 'that is there', isGone: false},
  {name: 'that has gone meanwhile', isGone: true},
])('a notification $name', async ({isGone}) => {
  const changes: string[] = []
  const store = createStore((state: RootState | undefined, action): RootState => {
    if (isRequestAction(action)) changes.push(action.type)
    return rootReducer(state, action)
  })
  defineStore(() => ({store}))
  const alert = {
    _id: 'm',
    source: 'drive',
    type: 'HARD_BRAKING',
    archived: true,
    viewed: true,
    created_at: '2024-03-13T20:00:00.000Z',
    content: {title: 'Hard braking', payload: 'From 41\nto 9 mph'},
  }
  const vehicle = {vehicleId: 'V'}
  const {dispatch} = getStore()
  dispatch(answered(fetchAlerts(vehicle), [alert]))
  dispatch(setAppInstanceId('now'))
  registerNavigationComponents(...overlayChain)({
    AlertsBottomCardSheetOverlay: () => AlertsBottomCardSheetOverlay,
  })
  render(<HostedScreens />)
  const inputs = {...vehicle, alertId: 'm', onSelect() {}}
  await act(() => ForwardNavigation.showOverlay(opened('AlertsBottomCardSheetOverlay', inputs)))
  await screen.findByText('From 41 to 9 mph')
  const deletion = deleteAlert({...vehicle, messageId: 'm'})
  if (isGone) {
    act(() => void dispatch(createStatusAction('SUCCESS', {action: deletion, payload: {}})))
  }
  fireEvent.click(screen.getByText('Unpin'))
  expect(changes).toEqual(isGone ? [] : ['alerts/UNARCHIVE_ALERT'])
  await waitFor(() => expect(screen.queryByText('Unpin')).toBeNull())
})
