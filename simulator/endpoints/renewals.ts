import {boolean, mixed, number, object, string} from 'yup'

import {changeableVehicle} from '../service/access'
import {read} from '../service/input'
import {COMPANIES, companyLogo} from '../service/insuranceCompanies'
import {Reply} from '../service/router'
import type {Family} from '../service/Service'
import {badRequest, notFound} from '../service/ServiceError'
import type {Renewal} from '../types'

const RENEWAL_ID = /^[0-9a-f]{4}$/

/** Some dates are seconds since 1970. */
const date = () =>
  mixed<string>(
    (value): value is string =>
      typeof value === 'number' || !Number.isNaN(Date.parse(String(value))),
  )
const lead = {
  active: boolean().required(),
  lead_value: number().positive().required(),
  lead_period: mixed<Renewal['lead_period']>().oneOf(['day', 'week', 'month']).required(),
}
const renewal = {
  ...lead,
  name: string().required(),
  set_at: date().required(),
  event_at: date().required(),
}
const renewalSchema = object({
  renewal: object(renewal).required(),
  reminder: object(lead).required(),
}).required()

const insuranceSchema = object({
  company: string().required(),
  start: date().required(),
  expiration: date().required(),
  policy_number: string(),
  agent_name: string(),
  agent_phone: string(),
  insured_name: string(),
  reminder: object(renewal).required(),
}).required()

/** Renewals and the insurance of a vehicle; their status is found whenever they are read. */
export const renewals: Family = ({open, signedIn}, service) => {
  signedIn('PUT /vehicles/:vehicleId/renewal/:renewalId', call => {
    const vehicle = changeableVehicle(service, call)
    const {renewalId} = call.parameters
    if (!RENEWAL_ID.test(renewalId)) throw badRequest('A renewal id has four hexadecimal digits')
    const body = read(renewalSchema, call.body)
    vehicle.reminders = {
      ...vehicle.reminders,
      [renewalId]: {...body.renewal, ...body.reminder, status: 'pending'},
    }
  })

  signedIn('DELETE /vehicles/:vehicleId/reminder/.reminders.:renewalId', call => {
    const vehicle = changeableVehicle(service, call)
    const {[call.parameters.renewalId]: removed, ...others} = vehicle.reminders ?? {}
    if (!removed) throw notFound('No such renewal')
    vehicle.reminders = others
  })

  signedIn('PUT /vehicles/:vehicleId/insurance', call => {
    const vehicle = changeableVehicle(service, call)
    const insurance = read(insuranceSchema, call.body)
    vehicle.insurance = {...insurance, reminder: {...insurance.reminder, status: 'pending'}}
  })

  signedIn('DELETE /vehicles/:vehicleId/insurance', call => {
    delete changeableVehicle(service, call).insurance
  })

  signedIn('GET /vehicles/insurance-companies', () => COMPANIES.map(({name}) => ({name})))

  open('GET /insurance-logos/:file', ({parameters}) => {
    const logo = companyLogo(parameters.file)
    if (!logo) throw notFound('No such logo')
    return new Reply(logo, 200, {'content-type': 'image/svg+xml'})
  })
}
