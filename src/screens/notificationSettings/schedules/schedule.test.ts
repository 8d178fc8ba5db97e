import {setTimeZone} from '../../../../test/setTimeZone'
import {type Schedule, summarize, timeOf, toggleDay, withTime} from './schedule'

const HOUR = 3600

const on = (days: readonly number[], timeFrom = 0, timeTo = 24 * HOUR - 60): Schedule =>
  days.map(dayOfWeek => ({dayOfWeek, timeFrom, timeTo}))

test.each([
  ['the first of an empty schedule gets all its hours', [], 3, on([3])],
  [
    'an added one gets the hours of the others',
    on([1], 8 * HOUR, 17 * HOUR),
    0,
    on([0, 1], 8 * HOUR, 17 * HOUR),
  ],
  ['one of two goes', on([1, 2]), 1, on([2])],
  ['the last one stays', on([1]), 1, on([1])],
])('a pressed day: %s', (_, schedule, day, expected) => {
  expect(toggleDay(schedule, day)).toEqual(expected)
})

test.each([
  ['Every Day 12:00 AM - 11:59 PM', on([0, 1, 2, 3, 4, 5, 6])],
  ['Weekends 12:00 AM - 11:59 PM', on([6, 0])],
  ['Weekdays 8:00 AM - 6:00 PM', on([1, 2, 3, 4, 5], 8 * HOUR, 18 * HOUR)],
  ['Mon, Wed, Fri 10:00 PM - 6:00 AM', on([5, 1, 3], 22 * HOUR, 6 * HOUR)],
])('%s', (summary, schedule) => {
  expect(summarize(schedule)).toBe(summary)
})

describe('the hours are those that the clock shows', () => {
  const zoneBefore = process.env.TZ
  afterEach(() => {
    jest.useRealTimers()
    setTimeZone(zoneBefore)
  })

  test.each([
    ['on any day', 'America/Chicago', new Date(Date.UTC(2026, 5, 1, 18))],
    ['when the clocks go forward', 'America/Chicago', new Date(Date.UTC(2026, 2, 8, 18))],
    ['when they go back', 'America/Chicago', new Date(Date.UTC(2026, 10, 1, 18))],
    ['when they go forward at midnight', 'America/Havana', new Date(Date.UTC(2026, 2, 8, 18))],
    ['where they once told another time', 'Europe/Istanbul', new Date(Date.UTC(2026, 5, 1, 18))],
  ])('%s', (_, zone, now) => {
    setTimeZone(zone)
    jest.useFakeTimers({now})
    const picked = new Date(now)
    picked.setHours(22, 0, 0, 0)
    const nights = withTime(on([5, 6], 2.5 * HOUR, 6 * HOUR), 'timeFrom', picked)
    expect(nights).toEqual(on([5, 6], 22 * HOUR, 6 * HOUR))

    for (const hour of [0, 1, 2.5, 3, 22]) {
      const schedule = on([1], hour * HOUR, 6 * HOUR)
      const time = timeOf(schedule, 'timeFrom')
      expect([time.getHours(), time.getMinutes()]).toEqual([Math.floor(hour), (hour % 1) * 60])
      // A phone's engine knows no other time of a zone than today's, but its pickers do.
      expect(Math.abs(time.getTime() - now.getTime())).toBeLessThan(3 * 24 * HOUR * 1000)
      expect(withTime(schedule, 'timeFrom', time)).toEqual(schedule)
    }
  })
})
