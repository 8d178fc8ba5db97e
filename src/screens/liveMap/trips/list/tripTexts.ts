import {formatDate} from '@/platform/dates/dates'
import type {CondensedTrip} from '@/state/tripDays/tripRows'

/** Such as "45 min" or "1 h 5 min". */
export function tellDuration({start, end}: CondensedTrip) {
  if (!end) return undefined
  const milliseconds = Date.parse(end.timeStamp) - Date.parse(start.timeStamp)
  const minutes = Math.max(1, Math.round(milliseconds / 60_000))
  const hours = Math.floor(minutes / 60)
  return [hours && `${hours} h`, minutes % 60 && `${minutes % 60} min`].filter(Boolean).join(' ')
}

/** By the clock at the place where the trip began, so that its times can be compared. */
export const tellTimes = ({start, end}: CondensedTrip) => ({
  started: formatDate(start.timeStamp, 'time', start.timeZone),
  ended: end && formatDate(end.timeStamp, 'time', start.timeZone),
})

/** Street and town: more has no room beside the time. */
export const tellPlace = ({location}: CondensedTrip['start']) =>
  (location?.address ?? '').split(',').slice(0, 2).join(',')
