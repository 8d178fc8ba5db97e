import {showAlert} from '@/platform/dialogs/dialogs'
import type {RequestErrorPayload} from '@/state/requests/actions'
import {CANCELLED} from '@/state/requests/promises'

import {showLoginFailure, showProviderFailure, showRegistrationFailure} from './failureAlerts'

jest.mock('@/platform/dialogs/dialogs', () => ({showAlert: jest.fn()}))

const config = {url: '/'}
const refusal = (status: number) => ({config, response: {status, data: {}, headers: {}}})

test.each<[string, typeof showLoginFailure, RequestErrorPayload, RegExp | null]>([
  ['a sign-in without an answer', showLoginFailure, {config}, /check your connection/],
  ['a refused sign-in', showLoginFailure, refusal(403), /^Unable to sign in/],
  ['a registration without an answer', showRegistrationFailure, {config}, /check your connection/],
  ['a known address', showRegistrationFailure, refusal(409), /already exists/],
  ['a provider that fails', showProviderFailure, {message: 'no'}, /^Unable to Sign In/],
  ['a user who changes their mind', showProviderFailure, {message: CANCELLED}, null],
])('after %s', (_, alert, error, text) => {
  jest.mocked(showAlert).mockClear()
  alert(error)
  const texts = jest.mocked(showAlert).mock.calls.map(([, message]) => message)
  expect(texts).toEqual(text ? [expect.stringMatching(text)] : [])
})
