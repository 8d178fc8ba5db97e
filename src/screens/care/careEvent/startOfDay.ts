import {now} from '@/platform/clock/clock'

/** Calculated on the phone's clock, so that it is also right on days that do not have 24 hours. */
export function startOfDay(daysAhead: number): Date {
  const today = new Date(now())
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() + daysAhead)
}
