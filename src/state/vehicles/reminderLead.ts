import {pluralizeByCount} from '@/platform/text/pluralizeByCount'

import type {Reminder} from './vehicle'
import type {LeadPeriod, RenewalDocument} from './vehicleDocument'

/** How long before a date the user is reminded. Null: no reminder. */
export type ReminderLead = {value: number; period: LeadPeriod} | null

export const leadChoices: readonly ReminderLead[] = [
  null,
  {value: 1, period: 'day'},
  {value: 1, period: 'week'},
  {value: 2, period: 'week'},
  {value: 1, period: 'month'},
]

export const formatLead = (lead: ReminderLead) =>
  lead ? `${lead.value} ${pluralizeByCount(lead.value)(lead.period)} before` : 'None'

/** A reminder that is switched off still contains a time. */
export const readLead = ({active, leadValue, leadPeriod}: Reminder = {}): ReminderLead =>
  active && leadValue && leadPeriod ? {value: leadValue, period: leadPeriod} : null

/** A reminder that stays switched off keeps its time. */
export function writeLead(
  lead: ReminderLead,
  {active, leadValue, leadPeriod}: Reminder = {},
): Pick<RenewalDocument, 'active' | 'lead_value' | 'lead_period'> {
  const named = lead ?? (active ? null : {value: leadValue, period: leadPeriod})
  return {
    active: lead !== null,
    lead_value: named?.value ?? 1,
    lead_period: named?.period ?? 'week',
  }
}
