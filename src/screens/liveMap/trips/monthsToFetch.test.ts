import {buildMonthId, buildMonthLabel} from '@/state/tripMonths/month'

import {getMonthsToFetch, getNextMonth} from './monthsToFetch'

const months = [
  [2024, 3],
  [2024, 1],
  [2023, 12],
].map(([year = 0, month = 0]) => ({
  id: buildMonthId(year, month),
  label: buildMonthLabel(year, month),
  year,
  month,
  vehicleId: 'V1',
}))

test.each([
  ['2024-01-20T08:00:00Z', ['202403', '202401', '202312']],
  ['2024-03-31T23:59:00Z', ['202403']],
  // In UTC it is still February.
  ['2024-03-01T00:30:00+01:00', ['202403', '202401']],
  ['2024-04-02T08:00:00Z', ['202403']],
  ['2024-09-02T08:00:00Z', ['202403']],
  ['1900-01-01T00:00:00Z', ['202403', '202401', '202312']],
  ['yesterday', ['202403']],
])('a link to %s needs %j', (time, monthIds) => {
  expect(getMonthsToFetch(time, months).map(({id}) => id)).toEqual(monthIds)
})

test.each([
  [[], '202403'],
  [['202403'], '202401'],
  // The trips of the oldest fetched month have been deleted since.
  [['202403', '202402'], '202401'],
  [['202403', '202401', '202312'], undefined],
])('after the months %j comes %s', (fetchedMonthIds, next) => {
  expect(getNextMonth(months, fetchedMonthIds)?.id).toBe(next)
})
