import {messenger} from '@/platform/messenger/messenger'

import {answered} from '../../../test/answered'
import {loggedOut} from '../authentication/actions'
import {setToken} from '../authorization/actions'
import {createStoreWithTasks} from '../createStoreWithTasks'
import {setInitialNotification} from '../firebaseMessaging/actions'
import {rehydrated} from '../persistence/actions'
import {type Action} from '../requests/actions'
import {reconstructed} from '../router/actions'
import {defineStore, getStore} from '../store'
import {fetchAccount, updatePhoneNumber} from '../user/actions'
import {intercomSagas} from './sagas'

const calls: string[] = []
/** Each call takes a moment, as on a phone. */
const record = (name: 'logIn' | 'logOut' | 'updateUser' | 'open') =>
  jest.spyOn(messenger, name).mockImplementation(async (user?: {phone?: string}) => {
    await new Promise(process.nextTick)
    calls.push([name, user?.phone].filter(Boolean).join(' '))
  })

const settle = () => new Promise(resolve => setTimeout(resolve, 10))

beforeEach(() => {
  for (const name of ['logIn', 'logOut', 'updateUser', 'open'] as const) record(name)
  calls.length = 0
  defineStore(() => createStoreWithTasks(intercomSagas))
  getStore().dispatch(rehydrated())
})
afterEach(() => jest.restoreAllMocks())

test('the messenger gets the user at the sign-in, and each change of the phone number', async () => {
  const {dispatch} = getStore()
  const succeed = (action: Action, data = {}) => dispatch(answered(action, data))

  dispatch(setToken(`e30.${btoa(JSON.stringify({userId: 'u1'}))}.`))
  await settle()
  expect(calls).toEqual(['logOut', 'logIn', 'updateUser'])
  succeed(fetchAccount(), {phoneNumber: '1'})
  succeed(updatePhoneNumber({phoneNumber: '2'}))
  await settle()
  dispatch(loggedOut(null))
  await settle()
  expect(calls.slice(3)).toEqual(['updateUser 1', 'updateUser 2', 'logOut'])
})

test('an answer of the support team that started the application is opened once', async () => {
  jest.useFakeTimers()
  const {dispatch} = getStore()
  dispatch(setInitialNotification({data: {intercom: 'true'}}))
  dispatch(reconstructed())
  await jest.advanceTimersByTimeAsync(499)
  expect(messenger.open).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(1)
  dispatch(reconstructed())
  await jest.advanceTimersByTimeAsync(1000)
  expect(messenger.open).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})
