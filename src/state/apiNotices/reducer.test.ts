import {type ApiNotice, dismissApiNotice, setApiNotices} from './actions'
import {apiNoticesReducer} from './reducer'

const outage = {id: 'outage', updated_at: '2024-03-09T09:00:00.000Z'}
const works = {id: 'works', updated_at: '2024-03-09T09:00:00.000Z'}
const outageAgain = {...outage, updated_at: '2024-03-09T10:30:00.000Z'}

const at = (time: string) => jest.useFakeTimers({now: Date.parse(`2024-03-09T${time}:00.000Z`)})

test.each<{name: string; time: string; notices: ApiNotice[]; shown: string[]; dismissed: string[]}>(
  [
    {
      name: 'stays away for two hours',
      time: '11:59',
      notices: [outage, works],
      shown: ['works'],
      dismissed: ['outage'],
    },
    {
      name: 'comes back after them',
      time: '12:00',
      notices: [outage],
      shown: ['outage', 'works'],
      dismissed: ['outage'],
    },
    {
      name: 'comes back when there is news about it',
      time: '10:31',
      notices: [outageAgain],
      shown: ['outage', 'works'],
      dismissed: ['outage'],
    },
    {
      name: 'is forgotten with the notice',
      time: '10:31',
      notices: [],
      shown: ['works'],
      dismissed: [],
    },
  ],
)('a dismissed notice $name', ({time, notices, shown, dismissed}) => {
  at('10:00')
  const before = [setApiNotices([outage, works]), dismissApiNotice(outage)].reduce(
    apiNoticesReducer,
    undefined,
  )
  at(time)
  const after = apiNoticesReducer(before, setApiNotices(notices))
  expect(Object.keys(after.shown).sort()).toEqual(shown)
  expect(Object.keys(after.dismissedNotices)).toEqual(dismissed)
})
