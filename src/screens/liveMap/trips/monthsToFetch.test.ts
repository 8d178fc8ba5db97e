import {buildMonthId, buildMonthLabel} from '@/state/tripMonths/month'

import {getMonthsToFetch, getNextMonth} from './monthsToFetch'

const march = {year: 2024, month: 3}

test.each([
  ['2024-01-20T08:00:00Z', ['March 2024', 'February 2024', 'January 2024', 'December 2023']],
  ['2024-03-31T23:59:00Z', ['March 2024', 'February 2024']],
  // Still February in Greenwich.
  ['2024-03-01T00:30:00+01:00', ['March 2024', 'February 2024', 'January 2024']],
  ['2024-04-02T08:00:00Z', ['March 2024']],
  ['2024-09-02T08:00:00Z', ['March 2024']],
  ['yesterday', ['March 2024']],
])('a link to %s needs %j', (time, labels) => {
  expect(getMonthsToFetch(time, march).map(({label}) => label)).toEqual(labels)
})

test('a month of a link is told as the service tells it', () => {
  expect(getMonthsToFetch('2024-01-20T08:00:00Z', march).at(-1)).toEqual({
    year: 2023,
    month: 12,
    label: 'December 2023',
  })
})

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
  [[], '202403'],
  [['202403'], '202401'],
  // The trips of the oldest fetched month have been deleted since.
  [['202403', '202402'], '202401'],
  [['202403', '202401', '202312'], undefined],
])('after the months %j comes %s', (fetchedMonthIds, next) => {
  expect(getNextMonth(months, fetchedMonthIds)?.id).toBe(next)
})
