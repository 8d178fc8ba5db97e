import {
  formatCalendarWithSeconds,
  formatDate,
  formatMonthAndOrdinalDay,
  getRelativeDateTime,
} from './dates'

const EVENING = '2026-09-05T01:30:25Z'

beforeEach(() => jest.useFakeTimers({now: new Date('2026-09-06T03:00:00Z')}))
afterEach(() => jest.useRealTimers())

test.each([
  ['date', '-05:00', '09/04/2026'],
  ['shortDate', '+0930', '9/5/2026'],
  ['longDateAndTime', '-05:00', 'September 4, 2026 8:30 PM'],
] as const)('%s at %s', (format, offset, text) => {
  expect(formatDate(EVENING, format, offset)).toBe(text)
  expect(formatDate(Date.parse(EVENING), format, offset)).toBe(text)
})

test.each([
  ['2026-09-05T05:00:00Z', '-05:00', 'Today at 12:00:00 AM'],
  ['2026-09-05T04:59:59Z', '-05:00', 'Yesterday at 11:59:59 PM'],
  [EVENING, '+00:00', 'Yesterday at 1:30:25 AM'],
  ['2026-08-01T12:00:00Z', '+02:00', 'August 1, 2026 at 2:00:00 PM'],
])('%s at %s is %s', (moment, offset, text) => {
  expect(formatCalendarWithSeconds(moment, offset)).toBe(text)
})

// The phone's clock shows another day than UTC: the dates follow the phone.
test.each([
  [new Date(2026, 8, 5, 11, 1), '59 minutes ago'],
  [new Date(2026, 8, 5, 11, 0), 'Today at 11:00 AM'],
  [new Date(2026, 8, 5, 0, 0), 'Today at 12:00 AM'],
  [new Date(2026, 8, 4, 23, 59), 'September 4, 2026 11:59 PM'],
  [new Date(2026, 8, 5, 12, 5), 'in 5 minutes'],
  [new Date(2026, 8, 5, 12, 0, 3), 'less than a minute ago'],
])('%s was %s', (moment, text) => {
  jest.setSystemTime(new Date(2026, 8, 5, 12, 0))
  expect(getRelativeDateTime(moment)).toBe(text)
})

test.each([
  [1, 'Sep 1st'],
  [12, 'Sep 12th'],
  [23, 'Sep 23rd'],
  [30, 'Sep 30th'],
])('day %d is %s', (day, text) => {
  expect(formatMonthAndOrdinalDay(new Date(2026, 8, day))).toBe(text)
})

test('a phone with the digits and the calendar of Thailand gets the same dates', () => {
  const resolve = Intl.DateTimeFormat.prototype.resolvedOptions
  jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions').mockImplementation(function (
    this: Intl.DateTimeFormat,
  ) {
    return {...resolve.call(this), locale: 'th-TH-u-ca-buddhist-nu-thai'}
  })
  jest.isolateModules(() => {
    const dates: typeof import('./dates') = require('./dates')
    expect(dates.formatDate(EVENING, 'longDateAndTime', '-05:00')).toBe('September 4, 2026 8:30 PM')
    expect(dates.formatDate(EVENING, 'dateField', '-05:00')).toBe('2026-09-04')
    expect(dates.formatFromNow('2026-09-06T02:55:00Z')).toBe('5 minutes ago')
  })
})
