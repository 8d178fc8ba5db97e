import {act, fireEvent, render, screen} from '@testing-library/react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {fetchBanners, MARK_VIEWED, REMOVE_SNOOZED_BANNER} from '@/state/banners/actions'
import type {Action} from '@/state/requests/actions'
import {rootReducer} from '@/state/rootReducer'

import {answered} from '../../../test/answered'
import {MessageBanner} from './MessageBanner'

const showModal = jest.spyOn(ThrottleNavigation, 'showModal').mockReturnValue()
jest.spyOn(console, 'error').mockReturnValue()

const banner = (_id: string, href: string) => ({
  _id,
  viewed: false,
  createdAt: '2026-09-04T12:00:00Z',
  content: {title: _id, payload: 'Press to see more.', data: {href}},
})

function show() {
  const store = createStore(rootReducer)
  const data = [
    banner('Impact', '/V1/drive/trip-incident?eventId=E1'),
    banner('Payment', '/payment-failure'),
    banner('Offer', '/somewhere-else'),
  ]
  store.dispatch(answered(fetchBanners(), data))
  const dispatched: Action[] = []
  const dispatch = store.dispatch
  store.dispatch = action => {
    dispatched.push(action as Action)
    return dispatch(action)
  }
  render(
    <Provider store={store}>
      <MessageBanner messageId="Impact" />
      <MessageBanner messageId="Payment" />
      <MessageBanner messageId="Offer" />
    </Provider>,
  )
  return dispatched
}

test.each([
  ['Impact', 'IncidentDetectionScreen', {vehicleId: 'V1', eventId: 'E1'}],
  ['Payment', 'MyQuorvelAccountScreen', {}],
])('%s marks itself viewed and opens the %s', (title, name, passProps) => {
  const dispatched = show()
  fireEvent.click(screen.getByText(title))
  expect(dispatched.map(({type}) => type)).toEqual([MARK_VIEWED, REMOVE_SNOOZED_BANNER])
  expect(showModal.mock.lastCall?.[0]).toMatchObject({
    stack: {children: [{component: {name, passProps}}]},
  })
  expect(screen.queryByText('Offer')).toBeNull()
})

test('an impact that has just happened grows older while its banner is shown', () => {
  jest.useFakeTimers({now: new Date('2026-09-04T12:00:30Z')})
  show()
  screen.getByText('less than a minute ago')
  act(() => jest.advanceTimersByTime(10 * 60_000))
  screen.getByText('10 minutes ago')
  jest.useRealTimers()
})
