import {isEqual, sortBy} from 'es-toolkit'

import {now} from '@/platform/clock/clock'
import {formatDate} from '@/platform/dates/dates'
import {type FenceScheduleEntry, wholeDay} from '@/state/fences/fence'

/** The days on which a fence is active. All have the same hours, which may end on the next morning. */
export type Schedule = readonly FenceScheduleEntry[]

/** 0 is Sunday. */
export const weekdays = [
  'Sunday',
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
] as const

/** The first three letters. */
export const abbreviate = (weekday: string) => weekday.slice(0, 3)

export const isOn = (schedule: Schedule, day: number) =>
  schedule.some(({dayOfWeek}) => dayOfWeek === day)

/** The last day cannot be removed: to deactivate a fence, the user switches it off. */
export function toggleDay(schedule: Schedule, day: number): Schedule {
  if (isOn(schedule, day)) {
    return schedule.length === 1 ? schedule : schedule.filter(({dayOfWeek}) => dayOfWeek !== day)
  }
  const added = {...(schedule[0] ?? wholeDay(day)), dayOfWeek: day}
  return sortBy([...schedule, added], ['dayOfWeek'])
}

type End = 'timeFrom' | 'timeTo'

/** Today or, if the clocks change, yesterday: no hour may be missing. In another year the phone's picker may tell the
 * time by an older offset of its zone, which the application's own engine does not know. */
function clockAt(seconds: number) {
  const today = new Date(now())
  const at = (day: number, second: number) =>
    new Date(today.getFullYear(), today.getMonth(), today.getDate() + day, 0, 0, second)
  const before = new Date(at(0, 0).getTime() - 1)
  const clocksChange = before.getTimezoneOffset() !== at(1, 0).getTimezoneOffset()
  return at(clocksChange ? -1 : 0, seconds)
}

/** The start or end of the hours, as a date with that time on the phone's clock. */
export const timeOf = (schedule: Schedule, end: End) => clockAt((schedule[0] ?? wholeDay(0))[end])

export function withTime(schedule: Schedule, end: End, time: Date): Schedule {
  const seconds = time.getHours() * 3600 + time.getMinutes() * 60 + time.getSeconds()
  return schedule.map(entry => ({...entry, [end]: seconds}))
}

/** "Weekdays 8:00 AM - 6:00 PM" */
export function summarize(schedule: Schedule): string {
  const [start, end] = (['timeFrom', 'timeTo'] as const).map(name =>
    formatDate(timeOf(schedule, name), 'time'),
  )
  const days = schedule.map(({dayOfWeek}) => dayOfWeek).sort()
  return `${formatDays(days)} ${start} - ${end}`
}

function formatDays(days: readonly number[]) {
  if (days.length === 7) return 'Every Day'
  if (isEqual(days, [0, 6])) return 'Weekends'
  if (isEqual(days, [1, 2, 3, 4, 5])) return 'Weekdays'
  return days.map(day => abbreviate(weekdays[day] ?? '')).join(', ')
}
