import {now} from '@/platform/clock/clock'
import {readLead, writeLead} from '@/state/vehicles/reminderLead'
import type {Renewal} from '@/state/vehicles/vehicle'

/** The initial values of the form. */
export function toRenewalValues(renewal: Renewal | undefined) {
  const today = new Date(now()).toISOString()
  return {
    name: renewal?.name ?? '',
    startDate: renewal?.setAt ?? today,
    dueDate: renewal?.eventAt ?? today,
    lead: readLead(renewal),
  }
}

/** The service stores the reminder separately, and expects its data in the renewal too. */
export function toRenewalRequest(
  {name, startDate, dueDate, lead}: ReturnType<typeof toRenewalValues>,
  before: Renewal | undefined,
) {
  const reminder = writeLead(lead, before)
  return {renewal: {name, set_at: startDate, event_at: dueDate, ...reminder}, reminder}
}
