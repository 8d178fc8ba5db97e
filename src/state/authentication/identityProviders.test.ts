import {apple} from '@/platform/identityProviders/apple'
import {facebook} from '@/platform/identityProviders/facebook'
import {google} from '@/platform/identityProviders/google'
import {Logger} from '@/platform/logger/Logger'

import {signInWithApple} from '../appleAuthentication/actions'
import {createStoreWithTasks} from '../createStoreWithTasks'
import {getFacebookAccessToken, signInWithFacebook} from '../facebookAuthentication/actions'
import {signInWithGoogle} from '../googleAuthentication/actions'
import type {Action} from '../requests/actions'
import {asyncRequestSagas} from '../requests/sagas'
import {defineStore, getStore} from '../store'

beforeEach(() => {
  defineStore(() => createStoreWithTasks(asyncRequestSagas))
  jest.spyOn(Logger, 'error').mockImplementation(() => {})
})
afterEach(() => jest.restoreAllMocks())

async function dispatch(action: Action) {
  getStore().dispatch(action)
  await new Promise(process.nextTick)
  return getStore().getState()
}

test.each([
  ['facebookAuthentication', () => jest.spyOn(facebook, 'logIn'), signInWithFacebook],
  ['googleAuthentication', () => jest.spyOn(google, 'signIn'), signInWithGoogle],
  ['appleAuthentication', () => jest.spyOn(apple, 'signIn'), () => signInWithApple('/back')],
] as const)('%s: a cancelled sign-in fails without a report', async (key, ask, signIn) => {
  ask().mockResolvedValue(null)
  const messages: (string | undefined)[] = []
  getStore().subscribe(() => {
    for (const {message} of getStore().getState()[key].errors) messages.push(message)
  })
  await dispatch(signIn())
  expect(messages).toEqual(['Cancelled'])
  expect(Logger.error).not.toHaveBeenCalled()
})

test('a later answer of a provider is laid over the earlier one', async () => {
  const login = {grantedPermissions: ['email'], declinedPermissions: []}
  jest.spyOn(facebook, 'logIn').mockResolvedValue(login)
  const readAccessToken = jest.spyOn(facebook, 'readAccessToken')
  await dispatch(signInWithFacebook())
  for (const accessToken of ['first', 'second']) {
    readAccessToken.mockResolvedValueOnce({accessToken})
    const {facebookAuthentication} = await dispatch(getFacebookAccessToken())
    expect(facebookAuthentication.data).toEqual({...login, accessToken})
  }
})

test("Apple's identity has a name only when Apple tells it", async () => {
  const signIn = jest.spyOn(apple, 'signIn')
  const user = {name: {firstName: 'Ann', lastName: 'Lee'}}
  signIn.mockResolvedValueOnce({id_token: 'identity', code: 'code', user})
  const first = await dispatch(signInWithApple('/back'))
  expect(first.appleAuthentication.data).toEqual({
    identityToken: 'identity',
    authorizationCode: 'code',
    fullName: {givenName: 'Ann', familyName: 'Lee'},
  })

  signIn.mockResolvedValueOnce({id_token: 'identity', code: 'code'})
  const second = await dispatch(signInWithApple('/back'))
  expect(second.appleAuthentication.data!.fullName).toEqual({})
})
