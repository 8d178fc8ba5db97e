/*
 * Runs the request sagas on the root reducer and a store made anew for each test, with the HTTP
 * client replaced by one that the test answers by hand. A test dispatches actions, looks in
 * `calls` at what was sent, answers those calls in an order of its choice and then reads
 * `applied`, the actions that reached the reducer. The running tasks are kept by the sagas module
 * and not by the store, so a request left unanswered stays listed after its test.
 */
import {Logger} from '@/platform/logger/Logger'

import {ping} from '../apiHealth/actions'
import {loggedOut} from '../authentication/actions'
import {setToken} from '../authorization/actions'
import {createStoreWithTasks} from '../createStoreWithTasks'
import {deactivateToken, upsertToken} from '../pushNotificationToken/actions'
import {rootReducer} from '../rootReducer'
import type {AppStore} from '../store'
import {
  type Action,
  abort,
  abortPendingRequests,
  type RequestConfig,
  type RequestMeta,
  type StatusAction,
  success,
} from './actions'
import {changing, whenRefused} from './change'
import {type CallSettings, HttpFailure, httpClient} from './httpClient'
import {asyncRequestSagas, getPendingRequestTasks} from './sagas'

// The real HttpFailure stays in place, because the sagas tell a failed request from broken code
// with instanceof.
jest.mock('./httpClient', () => ({
  ...jest.requireActual('./httpClient'),
  httpClient: jest.fn(),
}))

const FETCH = 'cars/FETCH'
const ok = {status: 200, data: 'red', headers: {}, config: {url: '/cars'}}
const refused = (status: number) =>
  new HttpFailure('no', 'ERR_BAD_REQUEST', ok.config, {...ok, status})
/**
 * The config carries the authorization header, as for a request sent within a session. The config
 * of `refused(401)` has none.
 */
const ofSession = {...ok.config, headers: {authorization: 'token'}}
const expired = new HttpFailure('no', 'ERR_BAD_REQUEST', ofSession, {...ok, status: 401})

let store: AppStore
let calls: {settings: CallSettings; answer: (outcome: unknown) => Promise<void>}[]
let applied: Action[]

beforeEach(() => {
  jest.spyOn(Logger, 'error').mockImplementation(() => {})
  calls = []
  // No call settles by itself. Its promise stays open until the test uses `answer`, so requests
  // can overlap and be answered out of order.
  jest.mocked(httpClient).mockImplementation(
    settings =>
      new Promise((resolve, reject) => {
        const answer = async (outcome: unknown) => {
          if (outcome instanceof Error) reject(outcome)
          else resolve({...ok, ...(outcome as object)})
          // Lets the promise callbacks of the sagas run first, so that an expectation after `await
          // answer(...)` sees what the answer has led to.
          await new Promise(process.nextTick)
        }
        calls.push({settings, answer})
      }),
  )
  applied = []
  const made = createStoreWithTasks(asyncRequestSagas, (state, action) => {
    // Recorded before the reducer runs, so an action that makes it throw is listed as well.
    applied.push(action)
    if (action.type === success(FETCH) && (action.payload as typeof ok).data === UNREADABLE)
      throw new TypeError('cannot read "wheels"')
    return rootReducer(state, action)
  })
  made.start()
  store = made.store
})

afterEach(() => jest.restoreAllMocks())

const UNREADABLE = 'unreadable'

function send(meta: RequestMeta = {}, request: Partial<RequestConfig> = {}) {
  // The dispatched action is handed back because `outcomes` finds a request by the identity of
  // this object, not by its content.
  return store.dispatch({type: FETCH, payload: {request: {url: '/cars', ...request}}, meta})
}

/** The outcomes in the order of the answers: the number of each request and its status. */
function outcomes(...requests: Action[]) {
  // The actions that clear an outcome end in _SUCCESS or _ERROR too, so they are sorted out by
  // name.
  return applied
    .filter(({type}) => /_(SUCCESS|ERROR|ABORT)$/.test(type) && !type.includes('CLEAR'))
    .map(action => {
      const index = requests.indexOf((action as StatusAction).meta!.action)
      // Cuts off the type and the underscore: 'cars/FETCH_SUCCESS' of the first request becomes '1
      // SUCCESS'. A request that was not passed in would show up as number 0.
      return `${index + 1} ${action.type.slice(FETCH.length + 1)}`
    })
}

describe('a second request with the same identifier', () => {
  // The default and takeLatest cancel the first request when the second starts, so its ABORT
  // precedes any answer. Under takeLeading the second one is turned away without being sent, which
  // puts '2 ABORT' before '1 SUCCESS'.
  test.each([
    {strategy: undefined, sent: 2, ends: ['1 ABORT', '2 SUCCESS']},
    {strategy: 'takeLatest', sent: 2, ends: ['1 ABORT', '2 SUCCESS']},
    {strategy: 'takeEvery', sent: 2, ends: ['1 SUCCESS', '2 SUCCESS']},
    {strategy: 'takeLeading', sent: 1, ends: ['2 ABORT', '1 SUCCESS']},
  ] as const)('under $strategy', async ({strategy, sent, ends}) => {
    const first = send({requestTaskStrategy: strategy})
    const second = send({requestTaskStrategy: strategy})
    expect(calls).toHaveLength(sent)
    expect(calls[0]!.settings.signal!.aborted).toBe(ends[0] === '1 ABORT')

    // The cancelled call is answered as well, which shows that its late answer adds no second
    // outcome.
    for (const {answer} of calls) await answer({})
    expect(outcomes(first, second)).toEqual(ends)
    // Under takeEvery both tasks share one key. The first to end leaves the entry alone, as it
    // belongs to the second, which removes it at its own end.
    expect(getPendingRequestTasks().size).toBe(0)
  })

  test('does not touch those with another one', async () => {
    const requests = [send(), send({requestTaskIdentifier: 'own'}), send({}, {url: '/cars/1'})]
    // Without an identifier of its own, a request is filed under its type followed by its url. The
    // same type with another url is therefore a different key.
    expect([...getPendingRequestTasks().keys()]).toEqual([
      `${FETCH}/cars`,
      'own',
      `${FETCH}/cars/1`,
    ])
    for (const {answer} of calls) await answer({})
    expect(outcomes(...requests)).toEqual(['1 SUCCESS', '2 SUCCESS', '3 SUCCESS'])
  })
})

test('an abort by identifier ends the newest request, an abort of all ends the replaced ones too', async () => {
  const everyOne = {requestTaskStrategy: 'takeEvery'} as const
  const requests = [
    send(everyOne),
    send(everyOne),
    send(everyOne),
    send({mustArrive: true}, {url: '/viewed'}),
  ]
  store.dispatch(abort('nothing runs under this'))
  // Three tasks share this key, but just the last one started is filed as the latest, so number 3
  // ends and the other two go on.
  store.dispatch(abort(`${FETCH}/cars`))
  expect(outcomes(...requests)).toEqual(['3 ABORT'])

  // Goes through all running tasks in the order of their start, hence 1 before 2. Number 4 is
  // spared by `mustArrive` and still succeeds.
  store.dispatch(abortPendingRequests())
  await calls[3]!.answer({})
  expect(outcomes(...requests)).toEqual(['3 ABORT', '1 ABORT', '2 ABORT', '4 SUCCESS'])
  expect(calls.map(({settings}) => settings.signal!.aborted)).toEqual([true, true, true, false])
})

describe('a change', () => {
  // The records double as the items that a failure handler is given. The action from `fetchAgain`
  // sends no request, so it can be looked up in `applied` without changing the number of calls.
  const change = (records: string[], url = '/cars') => {
    const fetchAgain = () => [{type: 'cars/FETCH_AGAIN'}]
    return {
      type: FETCH,
      payload: {request: {url, data: records.map(record => ({url: record, method: 'PATCH'}))}},
      meta: changing(records, {records, fetchAgain}),
    }
  }

  test('waits for those before it that touch its record, and survives the screens', async () => {
    // '/2' waits for '/1' because 'car' contains 'car/name', and '/4' waits for '/2' because of
    // the van. 'carriage' merely begins with the same letters, so '/3' is sent at once.
    for (const [url, ...records] of [
      ['/1', 'car/name'],
      ['/2', 'car', 'van'],
      ['/3', 'carriage'],
      ['/4', 'van/name'],
    ])
      store.dispatch(change(records, url))
    store.dispatch(abortPendingRequests())
    const sent = () => calls.map(({settings}) => settings.url)
    expect(sent()).toEqual(['/1', '/3'])
    // A waiting change needs the earlier one to end, not to succeed: after this refusal '/2' is
    // sent.
    await calls[0]!.answer(refused(500))
    expect(sent()).toEqual(['/1', '/3', '/2'])
    await calls[2]!.answer({})
    expect(sent()).toEqual(['/1', '/3', '/2', '/4'])
  })

  test('that registers the phone waits for the one before it', async () => {
    const phone = {deviceId: 'phone', token: 'push', platform: 'ios'}
    store.dispatch(setToken('first'))
    store.dispatch(upsertToken(phone))
    store.dispatch(loggedOut('first'))
    store.dispatch(abortPendingRequests())
    store.dispatch(deactivateToken({...phone, authorization: 'first'}))
    store.dispatch(setToken('second'))
    store.dispatch(upsertToken(phone))
    // Before answer number n there are exactly n calls, so no step overtakes the one before it,
    // even across the sign-out and the second sign-in.
    for (const index of [0, 1, 2]) {
      expect(calls).toHaveLength(index + 1)
      await calls[index]!.answer({})
    }
    // The deactivation starts when the session is over, so its token comes from the action itself.
    const sent = calls.map(({settings: {data, headers}}) => [
      (data as {isActive: boolean}).isActive,
      headers!.authorization,
    ])
    expect(sent).toEqual([
      [true, 'first'],
      [false, 'first'],
      [true, 'second'],
    ])
  })

  const timeout = new HttpFailure('timeout', 'ETIMEDOUT', ok.config)
  const batch = {status: 207, data: [{statusCode: 200}, {statusCode: 500}]}
  // `again` answers a second attempt, which follows a timeout or a 503 but not a 400, 404 or 401.
  // If that attempt is refused with 500, the first may still have been carried out, so the change
  // counts as failed and the data is fetched again.
  test.each([
    {name: 'accepted', answer: {}, isFetched: false},
    {name: 'refused', answer: refused(400), failed: ['a', 'b'], isFetched: false},
    {name: 'refused in part', answer: batch, failed: ['b'], isFetched: false},
    {name: 'not found', answer: refused(404), failed: ['a', 'b'], isFetched: true},
    {name: 'not answered', answer: timeout, again: timeout, failed: ['a', 'b'], isFetched: true},
    {name: 'answered the second time', answer: timeout, again: {}, isFetched: false},
    {
      name: 'refused the second time',
      answer: timeout,
      again: refused(500),
      failed: ['a', 'b'],
      isFetched: true,
    },
    {name: 'answered by a gateway', answer: refused(503), again: {}, isFetched: false},
    {name: 'refused with an expired session', answer: expired, isFetched: false},
  ])('that is $name', async ({name, answer, again, failed, isFetched}) => {
    const onFailure = jest.fn()
    store.dispatch(whenRefused(change(['a', 'b']), onFailure))
    // This call is never answered, so its task stays in the module's list. With the same record in
    // each row, the next row's change would wait for it forever.
    store.dispatch(change([`another than ${name}`]))
    await calls[0]!.answer(answer)
    // Index 1 is the unrelated change, so the second attempt is call number 2.
    if (again) await calls[2]!.answer(again)
    expect(calls).toHaveLength(again ? 3 : 2)
    expect(onFailure.mock.calls.map(([items]) => items)).toEqual(failed ? [failed] : [])
    expect(applied.some(({type}) => type === 'cars/FETCH_AGAIN')).toBe(isFetched)
  })

  test('with an unknown outcome is followed by a fetch when the service can be reached, one for many changes', async () => {
    const cut = new HttpFailure('no network', 'ERR_NETWORK', ok.config)
    const fetchAgain = () => [{type: FETCH, payload: {request: {url: '/read'}}}]
    for (const url of ['/change/1', '/change/2']) {
      const unsure = change([url], url)
      store.dispatch({...unsure, meta: {...unsure.meta, fetchAgain}})
      // Each change uses up three calls: two attempts and the fetch that follows them. All three
      // are cut off, so the outcome is still unknown when the pings begin.
      for (const _ of ['the change', 'once more', 'reading it']) await calls.at(-1)!.answer(cut)
    }
    calls = []
    for (const _ of ['first', 'second']) {
      store.dispatch(ping())
      await calls.at(-1)!.answer({})
      // The first ping makes both changes ask for '/read'. The second request replaces the first
      // under the same key, so the last call is the one to answer. After the next ping nothing is
      // left to read.
      if (calls.at(-1)!.settings.url === '/read') await calls.at(-1)!.answer({})
    }
    const sent = calls.map(({settings}) => [settings.url, settings.signal!.aborted])
    expect(sent).toEqual([
      ['/ping', false],
      ['/read', true],
      ['/read', false],
      ['/ping', false],
    ])
  })

  test('is neither sent again nor followed by others after the sign-out', async () => {
    const onFailure = jest.fn()
    store.dispatch(setToken('stored'))
    store.dispatch(whenRefused(change(['a']), onFailure))
    store.dispatch(change(['a']))
    store.dispatch(loggedOut('stored'))
    // The first change was already sent, so its task waits for this answer and then ends as
    // aborted. The second was still waiting and is dropped unsent.
    await calls[0]!.answer(timeout)
    expect(calls).toHaveLength(1)
    expect(onFailure).not.toHaveBeenCalled()
    expect(applied.some(({type}) => type === 'cars/FETCH_AGAIN')).toBe(false)
  })
})

describe('the token', () => {
  test('of the session goes with each request that brings none', () => {
    send({}, {url: '/signed-out'})
    store.dispatch(setToken('stored'))
    send({}, {url: '/signed-in', headers: {'token-version': '2.0.0'}})
    send({}, {url: '/own', headers: {authorization: 'own'}})
    expect(calls.map(({settings}) => settings.headers)).toEqual([
      {},
      {authorization: 'stored', 'token-version': '2.0.0'},
      {authorization: 'own'},
    ])
  })

  test('of an ended session brings nothing back with its late answers', async () => {
    const signIn = send({}, {url: '/sign-in'})
    store.dispatch(setToken('stored'))
    const viewed = send({mustArrive: true}, {url: '/viewed'})
    const refusedLate = send({mustArrive: true}, {url: '/refused'})
    store.dispatch(loggedOut('stored'))
    // The answer comes after the sign-out, so it ends in ABORT, and its new token reaches no
    // reducer as part of a success.
    await calls[1]!.answer({headers: {authorization: 'renewed'}})
    await calls[2]!.answer(refused(401))
    // This request was sent without a session, so its refusal does not end one.
    await calls[0]!.answer({})
    expect(outcomes(signIn, viewed, refusedLate)).toEqual(['2 ABORT', '3 ABORT', '1 SUCCESS'])
  })

  // In the first row the second sign-in finds a token in the store. In the second row the token is
  // gone again, and just the sign-out noticed in the meantime tells that somebody was there.
  test.each([
    {name: 'is there', leave: () => {}},
    {name: 'has left again', leave: () => store.dispatch(loggedOut('first'))},
  ])('of a second sign-in counts no more once the user of the first $name', async ({leave}) => {
    const signIns = ['/password', '/fingerprint'].map(url => send({}, {url}))
    await calls[0]!.answer({headers: {authorization: 'first'}})
    store.dispatch(setToken('first'))
    leave()
    await calls[1]!.answer({headers: {authorization: 'second'}})
    expect(outcomes(...signIns)).toEqual(['1 SUCCESS', '2 ABORT'])
  })
})

test('a success is cleared right after it was dispatched', async () => {
  const request = send()
  // Dispatches from inside the notification. Its own action is then the last one applied, so the
  // nested notification does not dispatch again.
  store.subscribe(() => {
    if (applied.at(-1)!.type === success(FETCH)) store.dispatch({type: 'screen/REACTS'})
  })
  await calls[0]!.answer({})
  expect(applied.slice(-3)).toMatchObject([
    {type: success(FETCH), payload: ok, meta: {action: request}},
    {type: 'screen/REACTS'},
    {type: `${FETCH}_CLEAR_SUCCESS`, payload: request},
  ])
})

describe('a request fails', () => {
  const lastError = () => applied.findLast(({type}) => type === `${FETCH}_ERROR`)?.payload

  test('with what the service answered', async () => {
    send()
    await calls[0]!.answer(refused(409))
    expect(lastError()).toMatchObject({message: 'no', response: {status: 409}})
    expect(Logger.error).not.toHaveBeenCalled()
  })

  test.each([
    {
      name: 'its answer cannot be stored',
      request: {},
      answer: {data: UNREADABLE},
      message: /wheels/,
    },
    {
      name: 'its own code breaks',
      request: {
        // Asked for a 207 alone, which is why this row answers with that status.
        batchValidateResponse: () => () => {
          throw new RangeError('too many')
        },
      },
      answer: {status: 207},
      message: /too many/,
    },
  ])('and is reported, when $name', async ({request, answer, message}) => {
    const action = send({}, request)
    await calls[0]!.answer(answer)
    expect(lastError()).toMatchObject({message: expect.stringMatching(message)})
    // In the first row the success is recorded before the reducer throws, so the list is '1
    // SUCCESS', '1 ERROR' and just its end counts.
    expect(outcomes(action).at(-1)).toBe('1 ERROR')
    expect(Logger.error).toHaveBeenCalledTimes(1)
  })
})

describe('the answer to a batch', () => {
  const data = [{statusCode: 200}, {statusCode: 404}, {statusCode: 500}]
  // The items are judged for a 207 only, so a 200 succeeds despite the 404 and the 500 in it. A
  // limit of 501 lets all three codes pass, while one of 500 refuses the last.
  test.each([
    {status: 207, request: {}, ends: 'ERROR'},
    {status: 200, request: {}, ends: 'SUCCESS'},
    {status: 207, request: {batchValidateStatus: (code: number) => code < 501}, ends: 'SUCCESS'},
    {status: 207, request: {batchValidateStatus: (code: number) => code < 500}, ends: 'ERROR'},
    {status: 207, request: {batchValidateResponse: () => () => true}, ends: 'SUCCESS'},
  ])('of status $status ends in $ends', async ({status, request, ends}) => {
    const action = send({}, request)
    await calls[0]!.answer({status, data})
    expect(outcomes(action)).toEqual([`1 ${ends}`])
    // A refused batch keeps its whole answer as the payload, so the reader of the error can still
    // see which items failed.
    expect(applied.findLast(({meta}) => meta && 'action' in meta)!.payload).toMatchObject({
      status,
      data,
    })
  })
})
