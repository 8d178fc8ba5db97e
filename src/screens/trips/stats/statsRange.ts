import {now} from '@/platform/clock/clock'
import {boundsOfDay, formatDate} from '@/platform/dates/dates'
import type {StatsDateRange} from '@/state/tripLegStats/actions'

const DAY = 86_400_000

/** The whole days that statistics are about, by the clock at the vehicle, and how many they are. */
export function toStatsRange(dateRange: StatsDateRange, utcOffset: string | undefined) {
  const [first = '', last = ''] =
    'days' in dateRange
      ? [now() - dateRange.days * DAY, now()].map(time => formatDate(time, 'dateField', utcOffset))
      : // The user has picked days of his own calendar, in whatever order.
        [dateRange.startDate, dateRange.endDate].map(date => formatDate(date, 'dateField')).sort()
  const {start} = boundsOfDay(first, utcOffset)
  const {end} = boundsOfDay(last, utcOffset)
  return {
    startDate: start.toISOString(),
    endDate: end.toISOString(),
    days:
      'days' in dateRange ? dateRange.days : Math.round((end.getTime() - start.getTime()) / DAY),
  }
}
