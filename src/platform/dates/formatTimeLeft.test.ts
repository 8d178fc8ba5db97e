import {formatTimeLeft} from './formatTimeLeft'

beforeEach(() => jest.useFakeTimers({now: new Date('2026-01-31T12:00:00')}))
afterEach(() => jest.useRealTimers())

test.each([
  ['2026-01-31T13:00:00', 'Today'],
  ['2026-02-01T11:00:00', 'Today'],
  ['2026-02-02T11:00:00', 'Tomorrow'],
  ['2026-02-10T12:00:00', '10 days left'],
  ['2026-02-27T12:00:00', '27 days left'],
  ['2026-03-05T12:00:00', '1 month left'],
  ['2026-05-15T12:00:00', '3 months left'],
  ['2026-01-29T12:00:00', 'Overdue'],
])('what is due at %s has "%s"', (due, text) => {
  expect(formatTimeLeft(due)).toBe(text)
})
