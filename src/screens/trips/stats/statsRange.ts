import {now} from '@/platform/clock/clock'
import {boundsOfDay, formatDate} from '@/platform/dates/dates'
import type {PickedDays, StatsDateRange} from '@/state/tripLegStats/actions'

const DAY = 86_400_000

/** How many of the last days the user can choose. */
export const LAST_DAYS = [7, 30, 60, 90]

const inOrder = ({startDate, endDate}: PickedDays) => [startDate, endDate].sort()

export const formatRange = (dateRange: StatsDateRange) =>
  'days' in dateRange
    ? `Viewing Last ${dateRange.days} Days`
    : inOrder(dateRange)
        .map(date => formatDate(date, 'shortDate'))
        .join(' to ')

/** The start, end and number of the days in the range, in the vehicle's time zone. */
export function toStatsRange(dateRange: StatsDateRange, utcOffset: string | undefined) {
  const [first = '', last = ''] =
    'days' in dateRange
      ? [now() - dateRange.days * DAY, now()].map(time => formatDate(time, 'dateField', utcOffset))
      : inOrder(dateRange)
  const {start} = boundsOfDay(first, utcOffset)
  const {end} = boundsOfDay(last, utcOffset)
  return {
    startDate: start.toISOString(),
    endDate: end.toISOString(),
    days:
      'days' in dateRange ? dateRange.days : Math.round((end.getTime() - start.getTime()) / DAY),
  }
}
