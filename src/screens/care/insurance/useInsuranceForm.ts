import {object, string} from 'yup'

import type {Edited} from '@/components/Form/EditedRecord'
import {usePhoneNumberTest} from '@/components/PhoneNumberInput/usePhoneRegion'
import {deleteInsurance, upsertInsurance} from '@/state/insurance/actions'
import type {VehicleInsurance} from '@/state/vehicles/vehicle'

import {usePaperForm} from '../records/usePaperForm'
import {toInsuranceRequest, toInsuranceValues} from './insuranceValues'

export interface InsuranceFormOptions {
  vehicleId: string
  /** Absent for a new card. */
  edited?: Edited<VehicleInsurance>
  onDone: () => void
}

/** What the user writes on the insurance card of a vehicle. */
export function useInsuranceForm({vehicleId, edited, onDone}: InsuranceFormOptions) {
  const isPhoneNumber = usePhoneNumberTest()
  // Whoever wrote the card may have done so elsewhere, or with an extension. That must not keep it from being saved.
  const isContact = (text: string | undefined) =>
    text === edited?.record.agentPhone || isPhoneNumber(text)
  const name = `“${edited?.record.company ?? 'Insurance'}”`
  return usePaperForm({
    name: 'Insurance',
    edited,
    toValues: toInsuranceValues,
    schema: object({
      company: string().trim().required('Insurance company is required.'),
      agentContact: string().test('phoneNumber', 'Mobile number must be valid.', isContact),
    }),
    fields: {
      // It may have blanks in the middle.
      policyNumber: {next: 'agentName', trim: 'whenLeft'},
      agentName: {next: 'agentContact'},
      agentContact: {next: 'insuredName', trim: 'always'},
    },
    toRequest: (values, insurance) =>
      upsertInsurance({vehicleId, insurance: toInsuranceRequest(values, insurance)}),
    deletion: {
      title: `Delete ${name} Card`,
      question: 'Are you sure you want to delete this insurance card?',
      button: 'Delete Card',
      failure: `Unable to delete ${name} card. Please try again.`,
      toRequest: () => deleteInsurance(vehicleId),
    },
    onDone,
  })
}
