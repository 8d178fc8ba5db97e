import {omitBy} from 'es-toolkit'

import {now} from '@/platform/clock/clock'
import type {InsuranceRequest} from '@/state/insurance/actions'
import {readLead, writeLead} from '@/state/vehicles/reminderLead'
import type {VehicleInsurance} from '@/state/vehicles/vehicle'

/** The initial values of the form. */
export function toInsuranceValues(insurance: VehicleInsurance = {}) {
  const today = new Date(now())
  const inOneYear = new Date(today)
  inOneYear.setFullYear(today.getFullYear() + 1)
  return {
    company: insurance.company ?? '',
    policyNumber: insurance.policyNumber ?? '',
    agentName: insurance.agentName ?? '',
    agentContact: insurance.agentPhone ?? '',
    insuredName: insurance.insuredName ?? '',
    effectiveDate: insurance.start || today.toISOString(),
    expirationDate: insurance.expiration || inOneYear.toISOString(),
    lead: readLead(insurance.reminder),
  }
}

export function toInsuranceRequest(
  values: ReturnType<typeof toInsuranceValues>,
  before: VehicleInsurance = {},
): InsuranceRequest {
  const card = {
    start: values.effectiveDate,
    expiration: values.expirationDate,
    company: values.company,
    policy_number: values.policyNumber,
    agent_name: values.agentName,
    agent_phone: values.agentContact,
    insured_name: values.insuredName,
  }
  return {
    ...omitBy(card, value => value === ''),
    reminder: {
      ...writeLead(values.lead, before.reminder),
      name: 'insurance',
      event_at: values.expirationDate,
      set_at: values.effectiveDate,
    },
  }
}
