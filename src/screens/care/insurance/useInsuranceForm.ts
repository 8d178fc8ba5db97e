import {useStore} from 'react-redux'
import {object, string} from 'yup'

import type {Edited} from '@/components/Form/EditedRecord'
import {usePhoneNumberTest} from '@/components/PhoneNumberInput/usePhoneRegion'
import {deleteInsurance, upsertInsurance} from '@/state/insurance/actions'
import type {RootState} from '@/state/rootReducer'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import type {VehicleInsurance} from '@/state/vehicles/vehicle'
import {asSent, keepUnchanged} from '@/state/writeBack'

import {useRenewalOrInsuranceForm} from '../records/useRenewalOrInsuranceForm'
import {toInsuranceRequest, toInsuranceValues} from './insuranceValues'

export interface InsuranceFormOptions {
  vehicleId: string
  /** Absent for new insurance. */
  edited?: Edited<VehicleInsurance>
  onDone: () => void
}

/** The state of the insurance form. */
export function useInsuranceForm({vehicleId, edited, onDone}: InsuranceFormOptions) {
  const store = useStore<RootState>()
  const isPhoneNumber = usePhoneNumberTest()
  // The number may have been entered elsewhere, or with an extension. It must not prevent saving.
  const isContact = (text: string | undefined) =>
    text === edited?.record.agentPhone || isPhoneNumber(text)
  const name = `“${edited?.record.company ?? 'Insurance'}”`
  return useRenewalOrInsuranceForm({
    name: 'Insurance',
    edited,
    toValues: toInsuranceValues,
    schema: object({
      company: string().trim().required('Insurance company is required.'),
      agentContact: string().test('phoneNumber', 'Mobile number must be valid.', isContact),
    }),
    fields: {
      // Policy numbers may contain blanks.
      policyNumber: {next: 'agentName', trim: 'whenLeft'},
      agentName: {next: 'agentContact'},
      agentContact: {next: 'insuredName', trim: 'always'},
    },
    toRequest(values, card, unchanged) {
      const stored = getVehicleByVehicleId(store.getState(), {vehicleId})?._document.insurance
      const insurance = keepUnchanged({
        sent: asSent(stored),
        before: toInsuranceRequest(unchanged, card),
        after: toInsuranceRequest(values, card),
      })
      return upsertInsurance({vehicleId, insurance})
    },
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
