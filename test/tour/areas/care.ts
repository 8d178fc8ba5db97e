import {about, type Seeded, type Stops} from '../Stop'

const event = {
  inputs: ({vehicleId, careEventId}: Seeded) => ({
    vehicleId: vehicleId('commuter'),
    careEventId: careEventId('Brake inspection'),
  }),
}

export const care = {
  AddInsuranceCompanyScreen: about('commuter'),
  AddInsuranceScreen: about('commuter'),
  AddRenewalScreen: about('commuter'),
  CareEventCompleteScreen: {...event, isModal: true},
  CareEventCreateScreen: about('commuter'),
  CareEventDismissScreen: {...event, isModal: true},
  CareEventEditScreen: {...event, isModal: true},
  CareEventScreen: event,
  CareScreen: about('commuter'),
  EditInsuranceScreen: about('commuter'),
  EditRenewalScreen: {
    inputs: ({vehicleId}: Seeded) => ({vehicleId: vehicleId('pickup'), renewalId: '1a2b'}),
  },
  InsuranceCompaniesScreen: about('commuter'),
  InsuranceReminderScreen: about('commuter'),
  RenewalReminderScreen: about('commuter'),
} satisfies Partial<Stops>
