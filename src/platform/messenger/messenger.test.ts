/*
 * Runs the phones' messenger in a build without its key, with Intercom mocked: logging in stays
 * silent, opening shows one alert, and Intercom is not called.
 */
import {showAlert} from '../dialogs/dialogs'
import type {Messenger} from './messenger.types'

jest.mock('../dialogs/dialogs')
const mockIntercom = {loginUserWithUserAttributes: jest.fn(), present: jest.fn()}
jest.mock('@intercom/intercom-react-native', () => ({__esModule: true, default: mockIntercom}))

test('a build without messenger says so when the user asks for it, and only then', async () => {
  // The full file name selects the phones' messenger rather than the one for the web.
  const {messenger}: {messenger: Messenger} = jest.requireActual('./messenger.ts')
  await messenger.logIn({userId: 'U1'})
  expect(showAlert).not.toHaveBeenCalled()
  await messenger.open()
  expect(showAlert).toHaveBeenCalledTimes(1)
  for (const call of Object.values(mockIntercom)) expect(call).not.toHaveBeenCalled()
})
