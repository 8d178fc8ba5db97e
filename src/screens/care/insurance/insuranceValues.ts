import {omitBy} from 'es-toolkit'

import {now} from '@/platform/clock/clock'
import type {InsuranceRequest} from '@/state/insurance/actions'
import {readLead, writeLead} from '@/state/vehicles/reminderLead'
import type {VehicleInsurance} from '@/state/vehicles/vehicle'

/** What a form starts with. */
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

export function toInsuranceRequest({
  company,
  policyNumber,
  agentName,
  agentContact,
  insuredName,
  effectiveDate,
  expirationDate,
  lead,
}: ReturnType<typeof toInsuranceValues>): InsuranceRequest {
  const card = {
    start: effectiveDate,
    expiration: expirationDate,
    company,
    policy_number: policyNumber,
    agent_name: agentName,
    agent_phone: agentContact,
    insured_name: insuredName,
  }
  return {
    ...omitBy(card, value => value === ''),
    reminder: {
      ...writeLead(lead),
      name: 'insurance',
      event_at: expirationDate,
      set_at: effectiveDate,
    },
  }
}
