import {now} from '@/platform/clock/clock'
import type {CareEventRecord} from '@/state/careEvents/actions'

/** The date and miles at which a service is due, or was done. */
export function shownFigures(event: CareEventRecord) {
  const isCompleted = event.status === 'completed'
  return {
    date: (isCompleted ? event.completedAt : event.dueDate) ?? now(),
    // Without a reading, the due distance is the best approximation. A reopened event keeps its old reading,
    // which is meaningless then.
    miles: (isCompleted && event.odometer) || event.dueMiles || 0,
  }
}
