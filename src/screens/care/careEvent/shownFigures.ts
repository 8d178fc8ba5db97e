import {now} from '@/platform/clock/clock'
import type {CareEventRecord} from '@/state/careEvents/actions'

/** When and at how many miles a service is due, or was done. */
export function shownFigures(event: CareEventRecord) {
  const isCompleted = event.status === 'completed'
  return {
    date: (isCompleted ? event.completedAt : event.dueDate) ?? now(),
    // Without a reading the due distance is the best that is known. The reading stays with the event when it is
    // opened again, and says nothing then.
    miles: (isCompleted && event.odometer) || event.dueMiles || 0,
  }
}
