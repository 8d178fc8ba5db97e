/*
 * Checks that an optimistic change shows at once and is undone correctly when its request fails,
 * is replaced or outlives the session. The real request and optimistic sagas run on a store, while
 * the HTTP client is a mock whose answers each test gives by hand. A switch for shaking the phone
 * serves as the thing that is changed.
 */
import {all, call} from 'redux-saga/effects'

import {loggedOut} from './authentication/actions'
import {setShakeToInvoke} from './bugReporting/actions'
import {createStoreWithTasks} from './createStoreWithTasks'
import {optimistically, optimisticChangeSagas} from './optimisticChanges'
import {abortPendingRequests, type RequestMeta} from './requests/actions'
import {HttpFailure, httpClient} from './requests/httpClient'
import {asyncRequestSagas} from './requests/sagas'

jest.mock('./requests/httpClient', () => ({
  ...jest.requireActual('./requests/httpClient'),
  httpClient: jest.fn(),
}))

const config = {url: '/shake'}

function setUp() {
  // One entry for each request that reached the client, in the order of sending. Calling it with
  // false rejects as a lost network would.
  const answers: ((succeeds: boolean) => Promise<void>)[] = []
  jest.mocked(httpClient).mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        answers.push(async succeeds => {
          if (succeeds) resolve({status: 200, data: {}, headers: {}, config})
          else reject(new HttpFailure('offline', 'ERR_NETWORK', config))
          // Gives the sagas time to handle the answer before the test looks at the store.
          await new Promise(process.nextTick)
        })
      }),
  )
  const {store, start} = createStoreWithTasks(function* () {
    yield all([call(asyncRequestSagas), call(optimisticChangeSagas)])
  })
  start()
  const isOn = () => store.getState().bugReporting.shakeToInvoke
  const onFailure = jest.fn()
  const turn = (value: boolean, meta: RequestMeta = {}) => {
    const request = {type: 'switch/TURN', payload: {request: config}, meta}
    // The value to restore is read while the change is being built, before the dispatch. For
    // turn(true) followed by turn(false) the two restore values are false and then true.
    store.dispatch(
      optimistically(request, {
        subject: 'switch',
        apply: [setShakeToInvoke(value)],
        restore: [setShakeToInvoke(isOn())],
        onFailure,
      }),
    )
  }
  store.dispatch(setShakeToInvoke(false))
  return {answers, isOn, onFailure, store, turn}
}

test.each([
  {succeeds: true, shows: true, failures: 0},
  {succeeds: false, shows: false, failures: 1},
])('a change shows at once; succeeds: $succeeds', async ({succeeds, shows, failures}) => {
  const {answers, isOn, onFailure, store, turn} = setUp()
  turn(true)
  expect(isOn()).toBe(true)
  // Another screen is opened by a notification: what the user has switched is still sent.
  store.dispatch(abortPendingRequests())
  await answers[0]!(succeeds)
  expect(isOn()).toBe(shows)
  expect(onFailure).toHaveBeenCalledTimes(failures)
})

describe('on, and off again before the answer', () => {
  test.each([
    {first: true, second: true, shows: false},
    {first: true, second: false, shows: true},
    {first: false, second: true, shows: false},
    {first: false, second: false, shows: false},
  ])('in turn, answered $first and $second', async ({first, second, shows}) => {
    const {answers, isOn, turn} = setUp()
    turn(true, {requestTaskStrategy: 'takeInTurn'})
    turn(false, {requestTaskStrategy: 'takeInTurn'})
    // The second request waits for the first, so it has no answer to give yet.
    expect(answers).toHaveLength(1)
    await answers[0]!(first)
    expect(isOn()).toBe(false)
    await answers[1]!(second)
    // If both fail, the first hands its restore value, false, to the second, which would otherwise
    // go back to true.
    expect(isOn()).toBe(shows)
  })

  test('the replaced request leaves its way back to the failing one', async () => {
    const {answers, isOn, onFailure, turn} = setUp()
    turn(true)
    turn(false)
    await answers[1]!(false)
    // The second change replaces the first, which is aborted and passes on its restore value.
    // Hence the failure ends at false and not at true.
    expect(isOn()).toBe(false)
    expect(onFailure).toHaveBeenCalledTimes(1)
  })
})

test('nothing is put back into a store that was emptied', async () => {
  const {answers, isOn, onFailure, store, turn} = setUp()
  turn(true)
  store.dispatch(loggedOut('token'))
  await answers[0]!(false)
  // The sign-out wins the race against the answer. Had the restore still run, the switch would be
  // false.
  expect(isOn()).toBe(true)
  expect(onFailure).not.toHaveBeenCalled()
})
