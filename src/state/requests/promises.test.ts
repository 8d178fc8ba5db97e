/*
 * Runs the promise tasks in a store whose reducer records each action, then reads back the
 * statuses that ended the sign-in. The tests cover how a promise's end becomes a status, which
 * failures are logged, and what a newer action does to a running one.
 */
import {Logger} from '@/platform/logger/Logger'

import {createStoreWithTasks} from '../createStoreWithTasks'
import {rootReducer} from '../rootReducer'
import type {Action} from './actions'
import {type PromiseAction, watchPromises} from './promises'

const SIGN_IN = 'provider/SIGN_IN'

function setUp() {
  const applied: Action[] = []
  const {store, start} = createStoreWithTasks(watchPromises, (state, action) => {
    applied.push(action)
    return rootReducer(state, action)
  })
  start()
  const dispatch = (promise: Promise<unknown>, meta: PromiseAction['meta'] = {}) =>
    store.dispatch({type: SIGN_IN, payload: {promise}, meta})
  const outcomes = () =>
    applied
      .filter(({type}) => type.startsWith(`${SIGN_IN}_`))
      .map(({type, payload}) => [type.slice(SIGN_IN.length + 1), payload])
  return {dispatch, outcomes}
}

/**
 * In Node, a tick requested from a promise callback comes after the queued promise callbacks, so
 * the outcome has been dispatched by then.
 */
const settled = () => new Promise(process.nextTick)

beforeEach(() =>
  jest
    .spyOn(Logger, 'error')
    .mockClear()
    .mockImplementation(() => {}),
)

test.each([
  {name: 'a result', promise: async () => 'token', ends: ['SUCCESS', 'token'], reports: 0},
  {
    name: 'a failure',
    promise: async () => {
      throw Object.assign(new TypeError('offline'), {code: 7})
    },
    ends: ['ERROR', {name: 'TypeError', message: 'offline', code: 7}],
    reports: 1,
  },
  {
    name: "the user's change of mind",
    // This message equals `CANCELLED`, so the action still ends with an error, but nothing is
    // logged.
    promise: async () => {
      throw new Error('Cancelled')
    },
    ends: ['ERROR', {name: 'Error', message: 'Cancelled'}],
    reports: 0,
  },
])('$name is told, and reported $reports times', async ({promise, ends, reports}) => {
  const {dispatch, outcomes} = setUp()
  // The promise is made only here: a rejected one created with the table would have no handler
  // yet.
  dispatch(promise())
  await settled()
  expect(outcomes()).toEqual([ends])
  expect(Logger.error).toHaveBeenCalledTimes(reports)
})

test.each([
  {
    takeLatest: undefined,
    cancels: 1,
    ends: [
      ['ABORT', undefined],
      ['SUCCESS', 'second'],
    ],
  },
  {
    takeLatest: false,
    cancels: 0,
    ends: [
      ['SUCCESS', 'second'],
      ['SUCCESS', 'first'],
    ],
  },
])(
  'a newer one cancels the other unless told not to: $takeLatest',
  async ({takeLatest, cancels, ends}) => {
    const {dispatch, outcomes} = setUp()
    const cancel = jest.fn()
    let finish = (_result: string) => {}
    const first = new Promise<string>(resolve => {
      finish = resolve
    })
    dispatch(Object.assign(first, {cancel}))
    dispatch(Promise.resolve('second'), {takeLatest})
    await settled()
    // By default the first action has already ended with ABORT, so this late result adds no
    // status. With `takeLatest: false` its task still waits, and succeeds after the second.
    finish('first')
    await settled()
    expect(outcomes()).toEqual(ends)
    expect(cancel).toHaveBeenCalledTimes(cancels)
  },
)
