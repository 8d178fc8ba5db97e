import {UserAccount} from './account'
import {getUserTripLegTagsArray} from './selectors'

test('tags come newest first, and those of one moment as they are kept', () => {
  const tag = (id: string, createdDate: string) => ({id, name: 'Work', createdDate})
  const data = UserAccount({
    tripLegTags: {
      old: tag('old', '2024-12-31T23:59:59.000Z'),
      first: tag('first', '2025-02-01T00:00:00.000Z'),
      second: tag('second', '2025-02-01T00:00:00.000Z'),
      latest: tag('latest', '2025-11-01T00:00:00.000Z'),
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
