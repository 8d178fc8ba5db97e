import {formatDate} from '@/platform/dates/dates'
import {pluralizeByCount} from '@/platform/text/pluralizeByCount'
import type {TripFacts} from '@/state/trips/tripFacts'

// All times use the time zone where the trip began, so that they can be compared.

/** "September 4, 2026" */
export const formatTripDay = ({startedAt, utcOffset}: TripFacts) =>
  startedAt && formatDate(startedAt, 'longDate', utcOffset)

/** "5:08 AM to 5:30 AM", or "Started 5:08 AM" while the end is unknown. */
export function formatTripTimes(
  {startedAt, endedAt, utcOffset}: TripFacts,
  startedWord = 'Started',
) {
  if (!startedAt) return undefined
  const start = formatDate(startedAt, 'time', utcOffset)
  return endedAt
    ? `${start} to ${formatDate(endedAt, 'time', utcOffset)}`
    : `${startedWord} ${start}`
}

/** "1 hour 5 minutes", without the seconds. */
export function formatHoursAndMinutes(seconds: number, {hour, minute} = longUnits) {
  const hours = Math.floor(seconds / 3600)
  const minutes = Math.floor((seconds % 3600) / 60)
  const formatCount = (count: number, unit: string) => `${count} ${pluralizeByCount(count)(unit)}`
  return (hours > 0 ? `${formatCount(hours, hour)} ` : '') + formatCount(minutes, minute)
}

const longUnits = {hour: 'hour', minute: 'minute'}

/** "1 hr 5 mins". The last report can be older than the start, when the vehicle has not found its position
 * since. */
export function formatTripDuration(startedAt: string, endedAt: string | undefined) {
  if (!endedAt) return ''
  const seconds = (Date.parse(endedAt) - Date.parse(startedAt)) / 1000
  return formatHoursAndMinutes(Math.max(0, seconds), {hour: 'hr', minute: 'min'})
}
