import {dismissApiNotice, setApiNotices} from './actions'
import {apiNoticesReducer} from './reducer'

const outage = {id: 'outage', updated_at: '2024-03-09T09:00:00.000Z'}
const works = {id: 'works', updated_at: '2024-03-09T09:00:00.000Z'}

test.each([
  {name: 'no list', notices: undefined, left: ['outage', 'works']},
  {name: 'some of them', notices: [works, {...outage, id: 'new'}], left: ['works']},
  {name: 'an empty list', notices: [], left: []},
])('dismissed notices after an answer with $name', ({notices, left}) => {
  jest.useFakeTimers({now: Date.parse('2024-03-09T10:00:00.000Z')})
  const dismissed = [outage, works].map(dismissApiNotice).reduce(apiNoticesReducer, undefined)
  const {dismissedNotices} = apiNoticesReducer(dismissed, setApiNotices(notices))
  expect(Object.keys(dismissedNotices)).toEqual(left)

  jest.setSystemTime(Date.parse('2024-03-09T11:00:00.000Z'))
  const again = {...works, updated_at: '2024-03-09T10:30:00.000Z'}
  expect(apiNoticesReducer(dismissed, dismissApiNotice(again)).dismissedNotices).toEqual({
    outage: {snoozedUntil: '2024-03-09T12:00:00.000Z', notice: outage},
    works: {snoozedUntil: '2024-03-09T13:00:00.000Z', notice: again},
  })
})
