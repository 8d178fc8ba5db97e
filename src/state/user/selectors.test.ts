import {toUserAccount} from './account'
import {getUserTripLegTagsArray} from './selectors'

test('tags come newest first, and those of one moment as they are kept', () => {
  const tag = (createdDate: string) => ({name: 'Work', color: '#0000ff', createdDate})
  const data = toUserAccount({
    tripLegTags: {
      old: tag('2024-12-31T23:59:59.000Z'),
      first: tag('2025-02-01T00:00:00.000Z'),
      second: tag('2025-02-01T00:00:00.000Z'),
      latest: tag('2025-11-01T00:00:00.000Z'),
    },
  })
  const state = {user: {data}} as Parameters<typeof getUserTripLegTagsArray>[0]
  expect(getUserTripLegTagsArray(state).map(({id}) => id)).toEqual([
    'latest',
    'first',
    'second',
    'old',
  ])
})
