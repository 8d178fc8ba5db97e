import {DateTime} from 'luxon'

import type {CareEvent, Renewal} from '../types'
import type {StoredCareEvent} from './data'

/** "upcoming" from the reminder's lead time on. */
export function renewalStatus(
  {event_at, lead_value, lead_period}: Omit<Renewal, 'status'>,
  now: number,
): Renewal['status'] {
  const due = DateTime.fromISO(event_at, {zone: 'utc'})
  if (due.toMillis() <= now) return 'overdue'
  return due.minus({[lead_period]: lead_value}).toMillis() <= now ? 'upcoming' : 'pending'
}

/** Due by date or by mileage, whichever comes first. */
export function careStatus(
  event: StoredCareEvent,
  odometer: number | undefined,
  now: number,
): CareEvent['status'] {
  if (event.status === 'completed' || event.status === 'skipped') return event.status
  const isReached = (date: string, miles: number) =>
    Date.parse(date) <= now || (odometer !== undefined && miles > 0 && odometer >= miles)
  if (event.postponedUntil && Date.parse(event.postponedUntil) > now) return 'pending'
  if (isReached(event.dueDate, event.dueMiles)) return 'overdue'
  return isReached(event.notifyDate, event.notifyMiles) ? 'upcoming' : 'pending'
}
