/*
 * Checks which forms of dates and switches moment and flag accept, and that moments in different
 * forms can be ordered.
 */
import {formatDate} from '@/platform/dates/dates'

import {flag, moment} from './readers'

test.each([
  ['2024-03-05T14:00:05.000Z', '03/05/2024'],
  ['2024-03-05T14:00:05-05:00', '03/05/2024'],
  // A day is the same in every time zone.
  ['2024-03-05', '03/05/2024'],
  ['2024-03-05 14:00:05Z', '03/05/2024'],
  ['Tue, 05 Mar 2024 14:00:05 GMT', '03/05/2024'],
  ['0', undefined],
  ['soon', undefined],
  [null, undefined],
])('%s is the date %s', (told, shown) => {
  const read = moment(told)
  expect(read && formatDate(read, 'date')).toBe(shown)
})

test('dates that come in several forms compare as texts', () => {
  // The second is 17:00:01 in UTC, one second after the first, although its own text with 12:00:01
  // would sort before it.
  const [first, second] = [moment('2024-03-05T17:00:00Z'), moment('2024-03-05T12:00:01-05:00')]
  expect(first! < second!).toBe(true)
})

test.each([
  [true, true],
  ['true', true],
  [1, true],
  [false, false],
  ['false', false],
  [0, false],
  ['', false],
])('%j is on: %s', (told, isOn) => expect(Boolean(flag(told))).toBe(isOn))
