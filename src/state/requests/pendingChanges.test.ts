/*
 * Drives a small slice of notes through requests and answers, and checks what its user sees. One
 * test covers a batch that failed in part. The other plays every possible order of a fetch and two
 * changes, with each combination of accepted and refused changes: `interleave` makes the orders,
 * `isPossible` filters them, and `follow` replays one against a simulated service.
 */
import {mapValues} from 'es-toolkit'

import {type Action, createPlainAction, createStatusAction, error, success} from './actions'
import {inOneBatch} from './batch'
import {on, onEach} from './cases'
import {changing} from './change'
import {createSlice, noRequests, type RequestState} from './createSlice'

type Notes = Readonly<Record<string, {text: string; savedBy?: string}>>
type NotesState = RequestState<Notes>

const readNotes = (notes: unknown) => notes as Notes
const fetchNotes = createPlainAction('notes/FETCH', () => ({
  request: {url: '/notes', answer: readNotes},
}))
const fetchSeveral = createPlainAction('notes/FETCH_SEVERAL', () => ({
  request: inOneBatch([fetchNotes(), fetchNotes()]),
}))
const editNote = createPlainAction(
  'notes/EDIT',
  (_id: string, _text: string) => ({request: {url: '/notes', answer: readNotes}}),
  (id, text) => changing([{id, text}], {records: [id]}),
)

const reduce = createSlice<NotesState>({
  initialState: {data: null, ...noRequests},
  requests: [fetchNotes, fetchSeveral, editNote],
  cases: [
    on(success(fetchNotes), (state, {data}) => ({...state, data})),
    on([success(fetchSeveral), error(fetchSeveral)], (state, {data = []}) => ({
      ...state,
      data: {...state.data, ...data[0]?.data},
    })),
    onEach(editNote, (state, {id, text}) => ({
      ...state,
      data: {...state.data, [id]: {...state.data?.[id], text}},
    })),
    on(success(editNote), (state, {data}) => ({...state, data: {...state.data, ...data}})),
  ],
})

type Request = 'fetch' | 'first' | 'second'
type Moment = readonly [Request, 'made' | 'handled' | 'answered']

/** All possible orders in which each list keeps its own order. */
function interleave(lists: readonly (readonly Moment[])[]): Moment[][] {
  // Each list with moments left may supply the next one, and the rest is ordered recursively. With
  // nothing left there is one empty order, not none, or `flatMap` would lose every result. Three
  // lists of three give 9! / (3! · 3! · 3!) = 1680 orders.
  const left = lists.filter(list => list.length > 0)
  if (left.length === 0) return [[]]
  return left.flatMap(list => {
    const others = left.map(other => (other === list ? other.slice(1) : other))
    return interleave(others).map(order => [list[0]!, ...order])
  })
}

const allOrders = interleave(
  (['fetch', 'first', 'second'] as const).map(request => [
    [request, 'made'],
    [request, 'handled'],
    [request, 'answered'],
  ]),
)

// The edit is accepted while the batch is still awaited, so the batch's older answer must not
// bring back 'old'. Status 207 marks an error that still brings records, and makes the accepted
// edit run again on top of them.
test('an accepted change stays when an older fetch brings only some of its records', () => {
  const fetch = fetchSeveral()
  const edit = editNote('a', 'new')
  const old: Notes = {a: {text: 'old'}}
  const state = [
    fetch,
    edit,
    createStatusAction('SUCCESS', {action: edit, payload: {data: {}}}),
    createStatusAction('ERROR', {
      action: fetch,
      payload: {status: 207, data: [{statusCode: 200, data: old}, {statusCode: 500}]},
    }),
  ].reduce(reduce, reduce({data: old, ...noRequests}, {type: 'start'}))
  expect(state.data).toEqual({a: {text: 'new'}})
})

test.each([
  {name: 'one record', ids: {first: 'a', second: 'a'}},
  {name: 'two records', ids: {first: 'a', second: 'b'}},
])('two changes of $name and a fetch, in every order', ({ids}) => {
  const isPossible = (order: readonly Moment[]) => {
    const at = (...wanted: Moment) => order.findIndex(moment => moment.join() === wanted.join())
    // For one record, the second change may be made early, but is handled only after the first is
    // answered.
    const waits = ids.first === ids.second
    return (
      at('first', 'made') < at('second', 'made') &&
      (!waits || at('first', 'answered') < at('second', 'handled'))
    )
  }
  const orders = allOrders.filter(isPossible)
  // Guards against a filter that leaves hardly anything to play: 252 orders remain for one record,
  // 840 for two.
  expect(orders.length).toBeGreaterThan(200)

  for (const accepted of [['first', 'second'], ['first'], ['second'], []]) {
    for (const order of orders) follow(order, ids, accepted)
  }
})

/** Plays the service, and checks after each step that the user sees the service's latest data with his
 * unanswered changes on top. */
function follow(
  order: readonly Moment[],
  ids: {first: string; second: string},
  accepted: readonly string[],
) {
  const requests: Record<Request, Action> = {
    fetch: fetchNotes(),
    first: editNote(ids.first, 'first'),
    second: editNote(ids.second, 'second'),
  }
  const old: Notes = {a: {text: 'old'}, b: {text: 'old'}}
  let service = old
  let said = old
  let state = reduce({data: old, ...noRequests}, {type: 'start'})
  const answers = new Map<Request, Notes>()
  const pending = new Set<'first' | 'second'>()
  const shown: object[] = []
  const expected: object[] = []

  for (const [request, moment] of order) {
    const action = requests[request]
    const isEdit = request !== 'fetch'
    const isAccepted = !isEdit || accepted.includes(request)
    if (moment === 'made') {
      if (isEdit) pending.add(request)
      state = reduce(state, action)
    } else if (moment === 'handled') {
      const saved = isEdit && isAccepted ? {[ids[request]]: {text: request, savedBy: 'me'}} : {}
      service = {...service, ...saved}
      // A fetch answers with all notes as they were when it was handled, so a change handled later
      // but answered earlier is missing from it.
      answers.set(request, isEdit ? saved : service)
    } else {
      if (isEdit) {
        pending.delete(request)
        // Fetches need no such step: they can only be ahead by a change that is still pending,
        // whose text is expected anyway.
        said = {...said, ...answers.get(request)}
      }
      state = reduce(
        state,
        isAccepted
          ? createStatusAction('SUCCESS', {action, payload: {data: answers.get(request)}})
          : createStatusAction('ERROR', {action, payload: {response: {status: 400}}}),
      )
    }
    const texts = mapValues(said, ({text}) => text)
    // A Set keeps the order of insertion, so if both changes concern one record, 'second' lies on
    // top.
    for (const change of pending) texts[ids[change]] = change
    expected.push(texts)
    shown.push(mapValues(state.data!, ({text}) => text))
  }
  // `left` takes its other fields from the state itself, so only `data` and `changes` are tested,
  // and `toEqual` accepts a missing `changes`. `data` must include `savedBy`, which only the
  // service's answers bring.
  expect({order, accepted, shown, left: state}).toEqual({
    order,
    accepted,
    shown: expected,
    left: {...state, data: service, changes: undefined},
  })
}
