import {act, fireEvent, render, screen, waitFor} from '@testing-library/react'
import {Provider} from 'react-redux'

import {biometrics} from '@/platform/biometrics/biometrics'
import {USER_CANCELLATION} from '@/platform/biometrics/biometrics.types'
import {showAlert} from '@/platform/dialogs/dialogs'
import {createPublicKey} from '@/state/biometricAuthentication/actions'
import {createStatusAction} from '@/state/requests/actions'
import {fetchAccount} from '@/state/user/actions'

import {answered} from '../../../../test/answered'
import {createListeningStore} from '../../../../test/createListeningStore'
import {BiometricAuthenticationScreen} from './BiometricAuthenticationScreen'

jest.mock('@/platform/biometrics/biometrics')
jest.mock('@/platform/dialogs/dialogs')

const OWN = 'anna@quorvel.example'
const FOREIGN = 'ben@quorvel.example'

function open({enrolled}: {enrolled?: string}) {
  const store = createListeningStore()
  store.dispatch(answered(fetchAccount(), {localUser: {email: OWN}}))
  if (enrolled) {
    const action = createPublicKey({publicKey: 'former', email: enrolled})
    store.dispatch(createStatusAction('SUCCESS', {action}))
  }
  render(
    <Provider store={store}>
      <BiometricAuthenticationScreen />
    </Provider>,
  )
  return store
}

/** The dot is moved by an animation, without a render. */
function isChosen(name: string) {
  const dot = screen.getByRole('button', {name}).firstElementChild?.lastElementChild
  return dot instanceof HTMLElement && dot.style.opacity === '1'
}

const alerts = () => jest.mocked(showAlert).mock.calls.map(([title]) => title)

beforeEach(() => {
  jest.resetAllMocks()
  jest.mocked(biometrics.confirm).mockResolvedValue({success: true})
  jest.mocked(biometrics.createKeys).mockResolvedValue('key')
  jest.mocked(biometrics.deleteKeys).mockResolvedValue()
})

const answerAlerts = (answer: string) =>
  jest
    .mocked(showAlert)
    .mockImplementation((_title, _message, buttons) =>
      buttons?.find(({text}) => text === answer)?.onPress?.(),
    )

test.each([
  {reason: 'backed out', error: USER_CANCELLATION, told: []},
  {reason: 'was not recognised', error: 'No match', told: ['Uh oh']},
  {reason: 'leaves it to somebody else', enrolled: FOREIGN, told: ['Override Previous ']},
  {reason: 'backed out of a second time', error: USER_CANCELLATION, enrolled: OWN, told: []},
])('stays as it was when the user $reason', async ({error, enrolled, told}) => {
  if (error) jest.mocked(biometrics.confirm).mockResolvedValue({success: false, error})
  answerAlerts('Cancel')
  const store = open({enrolled})

  fireEvent.click(screen.getByRole('button', {name: 'Enable'}))
  await waitFor(() => expect(alerts()).toEqual(told))
  await waitFor(() => expect(isChosen('Disable')).toBe(enrolled !== OWN))
  expect(biometrics.createKeys).not.toHaveBeenCalled()
  expect(store.getState().biometricAuthentication.data).toBe(enrolled ?? null)
})

test('takes the phone over from somebody else, unless the service refuses the key', async () => {
  answerAlerts('Override')
  const store = open({enrolled: FOREIGN})
  const sent = () => store.getState().biometricAuthentication.loading[0]
  const enable = () => fireEvent.click(screen.getByRole('button', {name: 'Enable'}))

  enable()
  await waitFor(() => expect(sent()).toBeDefined())
  act(() => {
    store.dispatch(
      createStatusAction('ERROR', {action: sent()!, payload: {response: {status: 500}}}),
    )
  })
  await waitFor(() => expect(alerts()).toContain('Uh Oh'))
  expect(biometrics.deleteKeys).toHaveBeenCalled()
  // The previous key can no longer be used.
  expect(store.getState().biometricAuthentication.data).toBeNull()
  await waitFor(() => expect(isChosen('Disable')).toBe(true))

  enable()
  await waitFor(() => expect(sent()).toBeDefined())
  act(() => {
    store.dispatch(createStatusAction('SUCCESS', {action: sent()!}))
  })
  expect(store.getState().biometricAuthentication.data).toBe(OWN)
  await waitFor(() => expect(isChosen('Enable')).toBe(true))
})

test('is off once the key is gone, also when the service does not hear of it', async () => {
  const store = open({enrolled: OWN})
  await waitFor(() => expect(isChosen('Enable')).toBe(true))
  fireEvent.click(screen.getByRole('button', {name: 'Disable'}))
  await waitFor(() => expect(store.getState().biometricAuthentication.loading).toHaveLength(1))
  expect(biometrics.deleteKeys).toHaveBeenCalled()
  expect(store.getState().biometricAuthentication.data).toBeNull()
})
