import {all, call} from 'redux-saga/effects'

import {deviceInformation} from '@/platform/device/deviceInformation'
import {Logger} from '@/platform/logger/Logger'
import {push} from '@/platform/push/push'
import type {PushMessage, PushPermission} from '@/platform/push/push.types'

import {ping} from '../apiHealth/actions'
import {loggedOut} from '../authentication/actions'
import {setToken} from '../authorization/actions'
import {createStoreWithTasks} from '../createStoreWithTasks'
import {rehydrated} from '../persistence/actions'
import {persist, UPSERT_TOKEN} from '../pushNotificationToken/actions'
import {pushNotificationTokenSagas} from '../pushNotificationToken/sagas'
import {type Action, createStatusAction, isRequestAction} from '../requests/actions'
import {rootReducer} from '../rootReducer'
import {defineStore, getStore} from '../store'
import {MESSAGE_RECEIVED, messageReceived, opened, requestPermission} from './actions'
import {androidNotificationChannelsSagas, firebaseMessagingSagas} from './sagas'

let dispatched: Action[]
const listeners: {
  message?: (message: PushMessage) => void
  opened?: (message: PushMessage) => void
  token?: (token: string) => void
} = {}

/** The phone registrations that were sent, shortened. */
const registrations = () =>
  dispatched.filter(isRequestAction).flatMap(({payload}) => {
    const {regId, isActive} = (payload!.request.data ?? {}) as {regId?: string; isActive?: boolean}
    return regId ? [`${regId} ${isActive ? 'on' : 'off'}`] : []
  })
const settle = () => new Promise(done => setTimeout(done))

beforeEach(() => {
  dispatched = []
  jest.spyOn(push, 'onMessage').mockImplementation(listener => {
    listeners.message = listener
    return () => {}
  })
  jest.spyOn(push, 'onOpened').mockImplementation(listener => {
    listeners.opened = listener
    return () => {}
  })
  jest.spyOn(push, 'onTokenRefresh').mockImplementation(listener => {
    listeners.token = listener
    return () => {}
  })
  jest.spyOn(push, 'readToken').mockResolvedValue('first')
  defineStore(() =>
    createStoreWithTasks(
      function* () {
        yield all(
          [
            firebaseMessagingSagas,
            androidNotificationChannelsSagas,
            pushNotificationTokenSagas,
          ].map(saga => call(saga)),
        )
      },
      (state, action) => {
        dispatched.push(action)
        return rootReducer(state, action)
      },
    ),
  )
})
afterEach(() => jest.restoreAllMocks())

test('push messages are dispatched in order for a signed-in user, and the counts of their vehicles are fetched', () => {
  const braking = {
    notification: {title: 'Hard braking', body: 'From 41 to 9 mph'},
    data: {href: '/a/home', pennacoveMessageId: 'm', vehicleId: 'a'},
  }
  getStore().dispatch(rehydrated())
  dispatched = []
  listeners.message!(braking)
  expect(dispatched).toEqual([])

  getStore().dispatch(setToken('session'))
  dispatched = []
  listeners.message!(braking)
  listeners.message!({data: {intercom: 'true'}})
  listeners.opened!(braking)
  const data = {
    title: 'Hard braking',
    body: 'From 41 to 9 mph',
    href: '/a/home',
    id: 'm',
    vehicleId: 'a',
  }
  expect(dispatched.filter(action => !isRequestAction(action))).toEqual([
    messageReceived(data),
    messageReceived({intercom: 'true'}),
    opened(data),
  ])
  expect(dispatched.filter(isRequestAction).map(({payload}) => payload!.request.url)).toEqual([
    '/vehicles/a/messages/unviewed-count',
  ])
})

describe('the question whether notifications are allowed', () => {
  const ask = async () => {
    getStore().dispatch(requestPermission())
    await settle()
  }
  test.each<{
    known: PushPermission
    answer: PushPermission
    system: boolean
    registered: boolean
  }>([
    {known: 'notDetermined', answer: 'authorized', system: false, registered: true},
    {known: 'notDetermined', answer: 'denied', system: false, registered: false},
    {known: 'denied', answer: 'authorized', system: false, registered: false},
    {known: 'denied', answer: 'denied', system: true, registered: true},
    {known: 'provisional', answer: 'authorized', system: false, registered: false},
  ])(
    'known $known, answered $answer, by the system $system',
    async ({known, answer, system, registered}) => {
      jest.spyOn(push, 'readPermission').mockResolvedValue(known)
      jest.spyOn(push, 'requestPermission').mockResolvedValue(answer)
      const askSystem = jest.spyOn(push, 'requestSystemPermission').mockResolvedValue(system)
      getStore().dispatch(rehydrated())
      getStore().dispatch(setToken('session'))
      await ask()
      await ask()
      expect(registrations().includes('first on')).toBe(registered)
      expect(askSystem).toHaveBeenCalledTimes(1)
    },
  )

  test('is reported when it fails, and asked again', async () => {
    const report = jest.spyOn(Logger, 'error').mockReturnValue()
    const failure = new Error('No push service')
    jest.spyOn(push, 'readPermission').mockRejectedValueOnce(failure)
    getStore().dispatch(rehydrated())
    getStore().dispatch(setToken('session'))
    await ask()
    expect(report.mock.calls).toEqual([[failure]])
    await ask()
    expect(registrations()).toEqual(['first on'])
  })
})

test('the phone is registered at the sign-in and with a new token, and unregistered at the sign-out', async () => {
  const {dispatch} = getStore()
  dispatch(persist('kept'))
  dispatch(rehydrated())
  expect(registrations()).toEqual([])
  dispatch(setToken('session'))
  dispatch(setToken('renewed session'))
  listeners.token!('new')
  dispatch(loggedOut('renewed session'))
  expect(registrations()).toEqual(['kept on', 'new on', 'new off'])
  expect(
    dispatched.find(({type}) => type === 'pushNotificationToken/DEACTIVATE_TOKEN'),
  ).toMatchObject({
    payload: {
      request: {
        data: {deviceId: deviceInformation.uniqueId, platform: 'fcm2_android'},
        headers: {authorization: 'renewed session'},
      },
    },
    meta: {useGlobal401ResponseHandler: false, updateAuthToken: false},
  })
})

test('the phone gives up the token of a former user, however late, before the next one gets another', async () => {
  const giveUp = jest.spyOn(push, 'deleteToken').mockRejectedValueOnce(new Error('No connection'))
  const report = jest.spyOn(Logger, 'error').mockReturnValue()
  const {dispatch, getState} = getStore()
  dispatch(persist('kept'))
  dispatch(loggedOut('session'))
  dispatch(rehydrated())
  dispatch(setToken('next session'))
  dispatch(requestPermission())
  await settle()
  expect(report).toHaveBeenCalledTimes(1)
  listeners.message!({notification: {title: 'Private news'}})
  expect(dispatched.map(({type}) => type)).not.toContain(MESSAGE_RECEIVED)
  expect(registrations()).toEqual(['kept off'])

  dispatch(createStatusAction('SUCCESS', {action: ping()}))
  await settle()
  expect(giveUp).toHaveBeenCalledTimes(2)
  expect(registrations()).toEqual(['kept off', 'first on'])
  expect(getState().pushNotificationToken).toEqual({data: 'first', isSpent: false})
})

test('a registration without an answer is repeated while its user is signed in', () => {
  const {dispatch} = getStore()
  const isConnected = () => dispatch(createStatusAction('SUCCESS', {action: ping()}))
  const fail = () => {
    const action = dispatched.findLast(({type}) => type === UPSERT_TOKEN)!
    dispatch(createStatusAction('ERROR', {action, payload: {}}))
  }
  dispatch(persist('kept'))
  dispatch(rehydrated())
  dispatch(setToken('session'))
  fail()
  isConnected()
  fail()
  dispatch(loggedOut('session'))
  isConnected()
  expect(registrations()).toEqual(['kept on', 'kept on', 'kept off'])
})

test.each([
  ['[messaging/unknown] The Internet connection appears to be offline.', 0],
  ['[messaging/unknown] java.io.IOException: SERVICE_NOT_AVAILABLE', 0],
  ['[messaging/unregistered] You must be registered for remote messages', 1],
])('a phone without a token is reported unless it is offline: %s', async (message, reports) => {
  jest.spyOn(push, 'readPermission').mockResolvedValue('authorized')
  jest.spyOn(push, 'requestSystemPermission').mockResolvedValue(false)
  jest.spyOn(push, 'readToken').mockRejectedValue(new Error(message))
  const report = jest.spyOn(Logger, 'error').mockReturnValue()
  getStore().dispatch(rehydrated())
  getStore().dispatch(requestPermission())
  await settle()
  expect(report).toHaveBeenCalledTimes(reports)
})

test.each([
  {name: 'is made once', exists: true, made: 0},
  {name: 'is missing', exists: false, made: 1},
])('the channel of notifications $name', async ({exists, made}) => {
  jest.spyOn(push, 'hasChannel').mockResolvedValue(exists)
  const create = jest.spyOn(push, 'createChannel').mockRejectedValue(new Error('no room'))
  const report = jest.spyOn(Logger, 'error').mockReturnValue()
  getStore().dispatch(rehydrated())
  await settle()
  expect(create).toHaveBeenCalledTimes(made)
  expect(report.mock.calls).toEqual(
    exists ? [] : [[new Error("Notification channel 'alerts' could not be created: no room")]],
  )
})
