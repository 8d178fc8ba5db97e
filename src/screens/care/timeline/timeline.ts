import {sortBy} from 'es-toolkit'

import {toDate} from '@/platform/dates/dates'
import type {CareEventRecord} from '@/state/careEvents/actions'

export type TimelineEntry =
  {kind: 'year'; year: number} | {kind: 'today'} | {kind: 'event'; event: CareEventRecord}

/** Sorts events by their due date, and inserts today and the years. */
export function createTimeline(events: readonly CareEventRecord[], now: number): TimelineEntry[] {
  const dated: {entry: TimelineEntry; date: Date}[] = [
    {entry: {kind: 'today'}, date: new Date(now)},
    ...events.map(event => ({
      entry: {kind: 'event' as const, event},
      date: toDate(event.dueDate ?? now),
    })),
  ]
  let year: number | undefined
  return sortBy(dated, [({date}) => date.getTime()]).flatMap(({entry, date}) => {
    if (date.getFullYear() === year) return entry
    year = date.getFullYear()
    return [{kind: 'year', year}, entry]
  })
}
