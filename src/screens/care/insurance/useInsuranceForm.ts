import {useStore} from 'react-redux'
import {object, string} from 'yup'

import {usePhoneNumberTest} from '@/components/PhoneNumberInput/usePhoneRegion'
import {deleteInsurance, upsertInsurance} from '@/state/insurance/actions'
import type {RootState} from '@/state/rootReducer'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {useRecordForm} from '../records/useRecordForm'
import {toInsuranceRequest, toInsuranceValues} from './insuranceValues'

export interface InsuranceFormOptions {
  vehicleId: string
  isNew?: boolean
  onDone: () => void
}

/** What the user writes on the insurance card of a vehicle. */
export function useInsuranceForm({vehicleId, isNew = false, onDone}: InsuranceFormOptions) {
  const insurance = getVehicleByVehicleId(useStore<RootState>().getState(), {vehicleId})?.insurance
  const isPhoneNumber = usePhoneNumberTest()
  // Whoever wrote the card may have done so elsewhere, or with an extension. That must not keep it from being saved.
  const isContact = (text: string | undefined) =>
    text === insurance?.agentPhone || isPhoneNumber(text)
  const name = `“${insurance?.company ?? 'Insurance'}”`
  return useRecordForm({
    name: 'Insurance',
    isNew,
    initialValues: toInsuranceValues(insurance),
    schema: object({
      company: string().required('Insurance company is required.'),
      agentContact: string().test('phoneNumber', 'Mobile number must be valid.', isContact),
    }),
    fields: {
      // It may have blanks in the middle.
      policyNumber: {next: 'agentName', trim: 'whenLeft'},
      agentName: {next: 'agentContact'},
      agentContact: {next: 'insuredName', trim: 'always'},
    },
    toRequest: values =>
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
