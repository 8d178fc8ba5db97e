import {now} from '@/platform/clock/clock'
import {readLead, writeLead} from '@/state/vehicles/reminderLead'
import type {Renewal} from '@/state/vehicles/vehicle'

/** What a form starts with. */
export function toRenewalValues(renewal: Renewal | undefined) {
  const today = new Date(now()).toISOString()
  return {
    name: renewal?.name ?? '',
    startDate: renewal?.setAt ?? today,
    dueDate: renewal?.eventAt ?? today,
    lead: readLead(renewal),
  }
}

/** The service keeps the reminder apart from the renewal, which also tells of it. */
export function toRenewalRequest(
  {name, startDate, dueDate, lead}: ReturnType<typeof toRenewalValues>,
  before: Renewal | undefined,
) {
  const reminder = writeLead(lead, before)
  return {renewal: {name, set_at: startDate, event_at: dueDate, ...reminder}, reminder}
}
