import {answered} from '../../../test/answered'
import {list, needed, record, text} from '../readers'
import {createPlainAction, error, success} from './actions'
import {inOneBatch} from './batch'
import {on, onEach, sets} from './cases'
import {changing} from './change'
import {createSlice, type SliceReducer} from './createSlice'
import type {Request} from './useRequest'

const Tag = record({id: needed(text), name: text})
const fetchTags = createPlainAction('tags/FETCH', () => ({
  request: {url: '/tags', answer: list(Tag)},
}))
const fetchBoth = createPlainAction('tags/FETCH_BOTH', () => ({
  request: inOneBatch({old: fetchTags(), new: fetchTags()}),
}))
const renameTag = createPlainAction(
  'tags/RENAME',
  (tag: {id: string; name: string}) => ({request: {url: '/tags', method: 'PATCH', data: tag}}),
  tag => changing([tag], {records: [`tags/${tag.id}`], fetchAgain: () => [fetchTags()]}),
)
const pick = createPlainAction<string>('tags/PICK')

interface Tags {
  names: Readonly<Record<string, string>>
  picked: string | null
  count: number
}

const reduce: SliceReducer<Tags> = createSlice({
  initialState: {names: {}, picked: null, count: 0},
  cases: [
    on(success(fetchTags), (state: Tags, {data: tags}) => ({
      ...state,
      names: Object.fromEntries(tags.map(({id, name}) => [id, name ?? 'Unnamed'])),
    })),
    on([success(fetchBoth), error(fetchBoth)], (state: Tags, {data}) => ({
      ...state,
      count: data?.new.data?.length ?? 0,
    })),
    onEach(renameTag, (state: Tags, {id, name}) => ({
      ...state,
      names: {...state.names, [id]: name},
    })),
    sets(pick, 'picked'),
  ],
})

test('a slice gets what the creators of its actions promise', () => {
  const actions = [
    answered(fetchTags(), [{id: 'a', name: null}, {name: 'without an id'}, {id: 'b'}]),
    answered(fetchBoth(), [
      {statusCode: 404, data: 'gone'},
      {statusCode: 200, data: [{id: 'c'}]},
    ]),
    renameTag({id: 'b', name: 'Work'}),
    pick('b'),
  ]
  expect(actions.reduce(reduce, undefined)).toMatchObject({
    names: {a: 'Unnamed', b: 'Work'},
    picked: 'b',
    count: 1,
  })
})

/** Never runs: the compiler has to refuse each of these. */
export async function refused(request: Request): Promise<unknown> {
  // @ts-expect-error The answer is a list.
  on(success(fetchTags), (state: Tags, {data}) => ({...state, count: data.count}))
  // @ts-expect-error A name may be missing.
  on(success(fetchTags), (state: Tags, {data}) => ({...state, picked: data[0]!.name}))
  // @ts-expect-error An item of a batch may have been refused.
  on(success(fetchBoth), (state: Tags, {data}) => ({...state, count: data.old.data.length}))
  // @ts-expect-error There is no such item.
  on(success(fetchBoth), (state: Tags, {data}) => ({...state, count: data.older ? 1 : 0}))
  // @ts-expect-error A change has no such member.
  onEach(renameTag, (state: Tags, {color}) => ({...state, picked: color}))
  // @ts-expect-error A fetch changes nothing.
  onEach(fetchTags, (state: Tags, {id}) => ({...state, picked: id}))
  // @ts-expect-error A text is not a number.
  sets<Tags, 'count'>(pick, 'count')
  // @ts-expect-error The type alone does not tell what the action carries.
  on('tags/PICK', (state: Tags, picked) => ({...state, picked}))

  const outcome = await request(fetchTags())
  // @ts-expect-error The request may have failed.
  outcome.success.data.length.toFixed()
  // @ts-expect-error A tag has no color.
  return outcome.kind === 'success' && outcome.success.data[0]?.color
}
