import {list, needed, type Read, record, text} from '../readers'
import {createPlainAction} from '../requests/actions'
import {changing} from '../requests/change'
import {path} from '../requests/path'
import {fetchVehicle} from '../vehicles/actions'
import type {InsuranceDocument, RenewalDocument} from '../vehicles/vehicleDocument'

/** One that the service offers to choose from. */
const InsuranceCompany = record({name: needed(text)})
export type InsuranceCompany = Read<typeof InsuranceCompany>

/** Replaces the whole record: what is left out is gone. */
export interface InsuranceRequest extends Omit<InsuranceDocument, 'logoUrl' | 'reminder'> {
  reminder: Omit<RenewalDocument, 'status'>
}

export const FETCH_COMPANIES = 'insurance/FETCH_COMPANIES'
export const fetchCompanies = createPlainAction(FETCH_COMPANIES, () => ({
  request: {url: '/vehicles/insurance-companies?full', answer: list(InsuranceCompany)},
}))

/** Without `insurance`, the vehicle's insurance is removed. */
function changingInsurance(changed: {vehicleId: string; insurance?: InsuranceRequest}) {
  const {vehicleId} = changed
  return changing([changed], {
    records: [`${vehicleId}/insurance`],
    fetchAgain: () => [fetchVehicle({vehicleId})],
  })
}

export const UPSERT_INSURANCE = 'insurance/UPSERT_INSURANCE'
export const upsertInsurance = createPlainAction(
  UPSERT_INSURANCE,
  ({vehicleId, insurance}: {vehicleId: string; insurance: InsuranceRequest}) => ({
    request: {url: path`/vehicles/${vehicleId}/insurance`, method: 'PUT', data: insurance},
  }),
  changingInsurance,
)

export const DELETE_INSURANCE = 'insurance/DELETE_INSURANCE'
export const deleteInsurance = createPlainAction(
  DELETE_INSURANCE,
  (vehicleId: string) => ({
    request: {url: path`/vehicles/${vehicleId}/insurance`, method: 'DELETE'},
  }),
  vehicleId => changingInsurance({vehicleId}),
)

export const SET_CUSTOM_COMPANY = 'insurance/SET_CUSTOM_COMPANY'
/** Stores the name of a company that the service does not list. */
export const setCustomCompany = createPlainAction<string>(SET_CUSTOM_COMPANY)

export const REMOVE_CUSTOM_COMPANY = 'insurance/REMOVE_CUSTOM_COMPANY'
export const removeCustomCompany = createPlainAction<string>(REMOVE_CUSTOM_COMPANY)
