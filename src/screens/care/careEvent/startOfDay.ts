import {now} from '@/platform/clock/clock'

/** On the phone's clock, also where a day has not 24 hours. */
export function startOfDay(daysAhead: number): Date {
  const today = new Date(now())
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() + daysAhead)
}
