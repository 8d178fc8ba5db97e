import {DateTime} from 'luxon'

import {now} from '../clock/clock'

/** How long it is until something is due: "3 months left", "12 days left", "Tomorrow" or "Today". */
export function formatTimeLeft(due: string): string {
  const count = (unit: 'months' | 'days') =>
    Math.trunc(DateTime.fromISO(due).diff(DateTime.fromMillis(now()), unit).as(unit))
  const months = count('months')
  if (months > 0) return `${months} ${months === 1 ? 'month' : 'months'} left`
  const days = count('days')
  // The status from the service may be out of date, so a date in the past can arrive here.
  if (days < 0) return 'Overdue'
  return ['Today', 'Tomorrow'][days] ?? `${days} days left`
}
