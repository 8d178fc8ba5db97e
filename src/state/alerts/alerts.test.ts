/*
 * Checks how the lists of notifications change as actions and the service's answers pass through
 * `alertsReducer`. The tests fold actions over an empty state and compare what each vehicle then
 * holds, except the last, which runs a store with the sagas because they decide what is sent. Most
 * start from `held`, so the order of the actions after it is what matters: an answer may arrive
 * before, during or after a change by the user.
 */
import {keyBy} from 'es-toolkit'

import {answered} from '../../../test/answered'
import {setToken} from '../authorization/actions'
import {createStoreWithTasks} from '../createStoreWithTasks'
import {type Action} from '../requests/actions'
import {rootReducer} from '../rootReducer'
import {
  archiveAlerts,
  bulkFetchAlertsForAlertsScreen,
  deleteAlerts,
  deleteAllAlerts,
  fetchAlerts,
  lookAt,
  lookAway,
  markViewed,
  markViewedWithRelatedBanner,
  unarchiveAlert,
} from './actions'
import type {AlertMessage} from './alertMessage'
import {alertsReducer} from './reducer'
import {alertsSagas} from './sagas'
import type {AlertSource} from './sources'

const alert = (
  _id: string,
  source: AlertSource,
  more: Partial<AlertMessage> = {},
): AlertMessage => ({
  _id,
  source,
  type: '',
  archived: false,
  viewed: false,
  created_at: '2024-01-01T00:00:00.000Z',
  content: {title: _id, payload: ''},
  ...more,
})
const answer = (action: Action, data: unknown) => answered(action, data)
/**
 * Reducing from `undefined` makes the slice begin with its own initial state. Only `data` comes
 * back, so a test that needs `lookedAt` has to fold the actions itself.
 */
const reduce = (...actions: Action[]) => actions.reduce(alertsReducer, undefined)!.data

const ofA = {vehicleId: 'a'}
const braking = alert('braking', 'drive')
const zone = alert('zone', 'geo', {archived: true, viewed: true})
const oil = alert('oil', 'care')
/**
 * Both vehicles hold `braking`, so a change to `a` that strays to the other vehicle shows up in
 * `b`.
 */
const held = [
  answer(fetchAlerts(ofA), [braking, zone, oil]),
  answer(fetchAlerts({vehicleId: 'b'}), [braking]),
]

describe('fetched notifications', () => {
  const seen = {...braking, viewed: true}
  const late = alert('late', 'drive')

  test('of one page are added to the list', () => {
    const {a, b} = reduce(...held, answer(fetchAlerts(ofA), [seen, late]))
    expect(a).toEqual({braking: seen, zone, oil, late})
    expect(b).toEqual({braking})
  })

  test('of all tabs replace the list', () => {
    // No list fills a page of 50, so nothing known is kept as further down, and `oil` goes.
    // `braking` is viewed in the first list and new in the last; the first record wins.
    const lists = [[seen], [], [], [braking, zone]].map(data => ({statusCode: 200, data}))
    const {a, b} = reduce(...held, answer(bulkFetchAlertsForAlertsScreen(ofA), lists))
    expect(a).toEqual({braking: seen, zone})
    expect(b).toEqual({braking})
  })

  test('of all tabs keep older ones below a full page, unless some may be missing in between', () => {
    // Days beyond 31 run on into February, so day 60 is 29 February. ISO strings of equal length
    // sort as text in order of time.
    const at = (day: number) =>
      alert(`day ${day}`, 'drive', {created_at: new Date(Date.UTC(2024, 0, day)).toISOString()})
    const page = Array.from({length: 50}, (_, index) => at(60 - index))
    // The page runs from day 60 down to day 11. Day 30 is in it too and joins it to the known
    // list, so day 5 stays. `gone` goes because the list for its source came back empty.
    const before = answer(fetchAlerts(ofA), [at(30), at(5), alert('gone', 'care')])
    const lists = [page, [], [], []].map(data => ({statusCode: 200, data}))
    const {a} = reduce(before, answer(bulkFetchAlertsForAlertsScreen(ofA), lists))
    expect(Object.keys(a!).sort()).toEqual([...page, at(5)].map(({_id}) => _id).sort())

    const longAgo = answer(fetchAlerts(ofA), [at(5)])
    // This full page shares nothing with day 5, so the reducer ignores it. Had it been merged, the
    // next fetch would find its messages known, take the lists as joined and keep day 5 behind a
    // possible gap.
    const whenOneArrived = answer(fetchAlerts(ofA), page)
    const later = reduce(
      longAgo,
      whenOneArrived,
      answer(bulkFetchAlertsForAlertsScreen(ofA), lists),
    )
    expect(Object.keys(later.a!)).toHaveLength(page.length)
  })
})

// `left` is the list of vehicle `a` right after the action, before any answer. Pinning also marks
// a message as viewed, while unpinning leaves that mark alone. Clearing the pinned ones spares
// `braking`, which has a listed source but isn't pinned.
test.each([
  {
    name: 'pinning, also of a message that has gone',
    action: archiveAlerts({...ofA, messageIds: ['braking', 'gone']}),
    left: [{...braking, archived: true, viewed: true, isMoved: true}, zone, oil],
  },
  {
    name: 'unpinning',
    action: unarchiveAlert({...ofA, messageId: 'zone'}),
    left: [braking, {...zone, archived: false, isMoved: true}, oil],
  },
  {
    name: 'clearing',
    action: deleteAlerts({...ofA, messageIds: ['braking', 'oil']}),
    left: [zone],
  },
  {
    name: 'clearing the pinned ones',
    action: deleteAllAlerts({...ofA, sources: ['drive', 'geo'], alerts: [zone]}),
    left: [braking, oil],
  },
  {
    name: 'clearing those of a tab',
    action: deleteAllAlerts({
      ...ofA,
      sources: ['drive', 'geo'],
      archived: false,
      alerts: [braking],
    }),
    left: [zone, oil],
  },
  {
    name: 'viewing',
    action: markViewed({messageIds: ['oil']}),
    left: [braking, zone, {...oil, viewed: true}],
  },
])('$name shows at once, and only there', ({action, left}) => {
  const {a, b} = reduce(...held, action)
  expect(a).toEqual(keyBy(left, ({_id}) => _id))
  expect(b).toEqual({braking})
  // With no list loaded, a change must not create an entry for the vehicle.
  expect(reduce(action)).toEqual({})
})

test('new notifications stay marked while the user looks at them, whatever the service answers', () => {
  const seen = [braking, oil].map(message => ({...message, viewed: true}))
  const late = alert('late', 'geo')
  const looks = [...held, lookAt({...ofA, sources: ['drive', 'geo'], count: 1})]
  const refetched = [...looks, answer(fetchAlerts(ofA), [...seen, late])]
  const marked = (...actions: Action[]) =>
    Object.values(reduce(...actions).a!).flatMap(({_id, viewed}) => (viewed ? [] : [_id]))
  // The service now reports `braking` as viewed, but it was new in the list before, so it stays
  // marked. `oil` has a source that isn't being looked at and takes the service's word.
  expect(marked(...refetched)).toEqual(['braking', 'late'])
  expect(marked(...refetched, lookAway())).toEqual([])
  expect(marked(...looks, lookAway())).toEqual(['oil'])
})

test('new notifications further down are marked as soon as they are listed', () => {
  // Of the 73 new messages, 50 are listed when the user comes, so `newFurtherDown` becomes 23. The
  // second page arrives as viewed throughout; its newest 23, from 51. to 73., are made new again,
  // which brings the count back to 0.
  const [total, page, unseen] = [100, 50, 73]
  const all = Array.from({length: total}, (_, index) =>
    alert(`${index + 1}.`, 'drive', {
      created_at: new Date(1.7e12 - index).toISOString(),
      viewed: index >= page,
    }),
  )
  const {data, lookedAt} = [
    answer(fetchAlerts(ofA), all.slice(0, page)),
    lookAt({...ofA, sources: ['drive'], count: unseen}),
    answer(fetchAlerts({...ofA, before: '50.'}), all.slice(page)),
  ].reduce(alertsReducer, undefined)!
  const marked = Object.values(data.a!).filter(({viewed}) => !viewed)
  expect(marked.map(({_id}) => _id)).toEqual(all.slice(0, unseen).map(({_id}) => _id))
  expect(lookedAt!.newFurtherDown).toBe(0)
})

test('clearing a tab takes older messages along that come late, and none that is new', () => {
  const at = (_id: string, created_at: string, more: Partial<AlertMessage> = {}) =>
    alert(_id, 'drive', {created_at, ...more})
  const shown = [at('second', '2024-03-02'), at('first', '2024-03-01')]
  // Nothing is loaded when this is reduced, yet it must still apply to the page that comes
  // afterwards. `older` isn't among the messages passed; it goes because it is unpinned, has the
  // tab's source and lies before them in time.
  const clear = deleteAllAlerts({...ofA, sources: ['drive'], archived: false, alerts: shown})
  const others = [at('new', '2024-03-03'), at('pinned', '2024-02-28', {archived: true})]
  const page = answer(fetchAlerts(ofA), [...others, ...shown, at('older', '2024-02-28')])
  expect(Object.keys(reduce(clear, page).a!)).toEqual(['new', 'pinned'])
})

// `id` takes precedence, and an empty one counts as none. Without either id nothing is marked, but
// the message is still kept.
test.each([
  {message: {id: 'm', pennacoveMessageId: 'n'}, marked: ['m']},
  {message: {id: '', pennacoveMessageId: 'n', href: '/a/home'}, marked: ['n']},
  {message: {href: '/a/home'}, marked: null},
])('following $message marks $marked, and is kept for its banner', ({message, marked}) => {
  const sent: unknown[] = []
  const {store, start} = createStoreWithTasks(alertsSagas, (state, action) => {
    const {request} = (action.payload ?? {}) as {request?: {data: unknown}}
    if (request) sent.push(request.data)
    return rootReducer(state, action)
  })
  // The sagas must run before the first message is followed, as `takeEvery` misses earlier
  // actions, and the token must be set, as only a signed-in user's messages are marked.
  start()
  store.dispatch(setToken('token'))
  store.dispatch(markViewedWithRelatedBanner(message))
  store.dispatch(markViewedWithRelatedBanner({id: 'other'}))
  store.dispatch(markViewedWithRelatedBanner(message))
  expect(sent).toEqual(marked ? [marked, ['other'], marked] : [['other']])
  const {viewedAlerts} = store.getState().banners
  // Following a message twice sends its id twice but keeps it once. Without an id it is added each
  // time.
  expect(viewedAlerts).toEqual(
    marked ? [message, {id: 'other'}] : [message, {id: 'other'}, message],
  )
})
