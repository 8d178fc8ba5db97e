import {pluralizeByCount} from '@/platform/text/pluralizeByCount'

import type {Reminder} from './vehicle'
import type {LeadPeriod, RenewalDocument} from './vehicleDocument'

/** How long before a date its user is reminded. Null: not at all. */
export type ReminderLead = {value: number; period: LeadPeriod} | null

export const leadChoices: readonly ReminderLead[] = [
  null,
  {value: 1, period: 'day'},
  {value: 1, period: 'week'},
  {value: 2, period: 'week'},
  {value: 1, period: 'month'},
]

export const tellLead = (lead: ReminderLead) =>
  lead ? `${lead.value} ${pluralizeByCount(lead.value)(lead.period)} before` : 'None'

/** A reminder that is turned off still names a time. */
export const readLead = ({active, leadValue, leadPeriod}: Reminder = {}): ReminderLead =>
  active && leadValue && leadPeriod ? {value: leadValue, period: leadPeriod} : null

export const writeLead = (
  lead: ReminderLead,
): Pick<RenewalDocument, 'active' | 'lead_value' | 'lead_period'> => ({
  active: lead !== null,
  lead_value: lead?.value ?? 1,
  lead_period: lead?.period ?? 'week',
})
