/*
 * Checks when the sensor button asks for a signature without being pressed, and what a failed
 * signature does to the stored enrolment. The root reducer runs for real while the sensor and the
 * logger are mocked. Both tests choose what `biometrics.sign` gives back, call `setUp`, then move
 * the focus and look at the mock's calls or at the store.
 */
import {act, render} from '@testing-library/react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {IsScreenFocusedContext} from '@/navigation/context/useIsScreenFocused'
import {biometrics} from '@/platform/biometrics/biometrics'
import {
  createPublicKey,
  setAllowAutomaticBiometricAuthentication,
} from '@/state/biometricAuthentication/actions'
import {createStatusAction} from '@/state/requests/actions'
import {rootReducer} from '@/state/rootReducer'

import {BiometricAuthenticationButton} from './BiometricAuthenticationButton'

jest.mock('@/platform/biometrics/biometrics')
jest.mock('@/platform/logger/Logger')

const EMAIL = 'anna@quorvel.example'

/**
 * The enrolment is put into the store by a success action for `createPublicKey`, so no key is
 * made. `askedForRef` is created once here and shared by all renders, as the button expects of its
 * parent.
 */
function setUp() {
  const store = createStore(rootReducer)
  const action = createPublicKey({publicKey: 'key', email: EMAIL})
  store.dispatch(createStatusAction('SUCCESS', {action}))
  store.dispatch(setAllowAutomaticBiometricAuthentication(true))
  const askedForRef = {current: null}
  const draw = (isScreenFocused: boolean, form = 'login') => (
    <Provider store={store}>
      <IsScreenFocusedContext value={{isScreenFocused}}>
        <BiometricAuthenticationButton key={form} askedForRef={askedForRef} onSuccess={() => {}} />
      </IsScreenFocusedContext>
    </Provider>
  )
  // Starts without focus, so mounting alone must not ask.
  const view = render(draw(false))
  return {
    store,
    // Awaiting the async `act` lets the effect and the mocked promise settle before the next
    // expectation. A new `form` changes the key and so remounts the button.
    focus: (isFocused: boolean, form?: string) =>
      act(async () => view.rerender(draw(isFocused, form))),
  }
}

test('asks by itself once it can be seen, and not again when the user has declined', async () => {
  jest.mocked(biometrics.sign).mockResolvedValue(null)
  const {focus, store} = setUp()
  expect(biometrics.sign).not.toHaveBeenCalled()

  // The first focus asks. The later ones find the address already in `askedForRef`, even after the
  // remount.
  await focus(true)
  await focus(false)
  await focus(true)
  await focus(true, 'login, after the registration')
  expect(jest.mocked(biometrics.sign).mock.calls).toEqual([['Sign in to Quorvel', EMAIL]])

  // Turning the permission off empties `askedForRef`, so turning it on asks a second time.
  const allow = setAllowAutomaticBiometricAuthentication
  await act(async () => store.dispatch(allow(false)))
  await act(async () => store.dispatch(allow(true)))
  expect(biometrics.sign).toHaveBeenCalledTimes(2)
})

test('a phone that has lost its key forgets that it was enrolled', async () => {
  jest.mocked(biometrics.sign).mockRejectedValue(new Error('There is no key'))
  const {focus, store} = setUp()
  await focus(true)
  expect(store.getState().biometricAuthentication.data).toBeNull()
})
