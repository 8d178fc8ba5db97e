import {act, render} from '@testing-library/react'
import {Provider} from 'react-redux'

import {IsScreenFocusedContext} from '@/navigation/context/useIsScreenFocused'
import {showAlert} from '@/platform/dialogs/dialogs'
import {setToken} from '@/state/authorization/actions'
import {createStatusAction} from '@/state/requests/actions'

import {createListeningStore} from '../../../test/createListeningStore'
import {useFetchAccountOnScreenFocused} from './useFetchAccountOnScreenFocused'

jest.mock('@/platform/dialogs/dialogs')

function Profile() {
  useFetchAccountOnScreenFocused('your profile')
  return null
}

test('the account is fetched at each return to the screen, and a failure is shown', () => {
  const store = createListeningStore()
  store.dispatch(setToken('token'))
  const underWay = () => store.getState().user.loading
  const draw = (isScreenFocused: boolean) => (
    <Provider store={store}>
      <IsScreenFocusedContext value={{isScreenFocused}}>
        <Profile />
      </IsScreenFocusedContext>
    </Provider>
  )
  const {rerender} = render(draw(true))
  const [first] = underWay()
  act(() => {
    store.dispatch(createStatusAction('ERROR', {action: first!, payload: {}}))
  })
  expect(jest.mocked(showAlert).mock.calls).toEqual([
    ['Unable to load your profile', 'Unable to load your profile, please try again.'],
  ])

  rerender(draw(false))
  expect(underWay()).toEqual([])
  rerender(draw(true))
  rerender(draw(false))
  rerender(draw(true))
  // The first answer may lack what the user has just changed elsewhere.
  expect(underWay()).toHaveLength(2)
})
