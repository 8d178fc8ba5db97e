import {answered} from '../../../test/answered'
import {type Action, createStatusAction} from '../requests/actions'
import {
  addSnoozedBanner,
  fetchBanners,
  markViewed,
  pruneBannerStates,
  removeSnoozedBanner,
  resetBanners,
} from './actions'
import {type BannersState, bannersReducer} from './reducer'

const banner = (_id: string, viewed = false) => ({
  _id,
  viewed,
  createdAt: '2024-01-01T00:00:00.000Z',
  content: {title: _id, payload: ''},
})
const fetched = (...banners: object[]) => answered(fetchBanners(), banners)
const reduce = (state: BannersState | undefined, ...actions: Action[]) =>
  actions.reduce<BannersState | undefined>(bannersReducer, state)!
const shown = ({filtered}: BannersState) => Object.keys(filtered)

const swipedAt = Date.parse('2024-03-09T10:00:00.000Z')
const HOUR = 60 * 60 * 1000

beforeEach(() => jest.useFakeTimers({now: swipedAt}))

describe('a banner that was swiped away', () => {
  test.each([
    {name: 'stays away for a day', hours: 24, answer: [banner('a')], shows: [], isSnoozed: true},
    {name: 'comes back after it', hours: 24.01, answer: [banner('a')], shows: ['a']},
    {name: 'does not once it is viewed', hours: 25, answer: [banner('a', true)], shows: []},
    {name: 'is forgotten when the service drops it', hours: 1, answer: [], shows: []},
  ])('$name', ({hours, answer, shows, isSnoozed = false}) => {
    const swiped = reduce(
      undefined,
      fetched(banner('a')),
      pruneBannerStates(),
      addSnoozedBanner({messageId: 'a'}),
    )
    expect(shown(swiped)).toEqual([])

    jest.setSystemTime(swipedAt + hours * HOUR)
    // Only the snoozed banners are stored for the next start.
    const restarted = {...reduce(undefined, resetBanners()), snoozedIndex: swiped.snoozedIndex}
    const state = reduce(restarted, fetched(...answer), pruneBannerStates())
    expect(shown(state)).toEqual(shows)
    expect('a' in state.snoozedIndex).toBe(isSnoozed)
  })

  test('comes back at once when the user has opened it elsewhere', () => {
    const state = reduce(
      undefined,
      fetched(banner('a')),
      addSnoozedBanner({messageId: 'a'}),
      removeSnoozedBanner({messageId: 'a'}),
      pruneBannerStates(),
    )
    expect(shown(state)).toEqual(['a'])
  })
})

test('a banner leaves when it is viewed, and returns when that fails', () => {
  const before = reduce(undefined, fetched(banner('a'), banner('b')), pruneBannerStates())
  const marking = markViewed({messageIds: ['a', 'gone']})
  const viewed = reduce(before, marking)
  expect(shown(viewed)).toEqual(['b'])
  expect(viewed.data!.a!.viewed).toBe(true)

  const failure = createStatusAction('ERROR', {action: marking, payload: {}})
  expect(reduce(viewed, failure)).toEqual(before)
  expect(reduce(viewed, resetBanners(), failure)).toEqual(reduce(undefined, resetBanners()))
})

test.each([
  null,
  7,
  {},
  {...banner('a'), content: undefined},
  {...banner('a'), createdAt: undefined},
])('%j is left out beside a banner', record => {
  const state = reduce(undefined, fetched(record as object, banner('b')), pruneBannerStates())
  expect(shown(state)).toEqual(['b'])
})
