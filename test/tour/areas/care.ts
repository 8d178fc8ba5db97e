import {about, type Stops} from '../Stop'

export const care = {
  AddInsuranceCompanyScreen: about('commuter'),
  AddInsuranceScreen: about('commuter'),
  AddRenewalScreen: about('commuter'),
  CareEventCompleteScreen: about('commuter'),
  CareEventCreateScreen: about('commuter'),
  CareEventDismissScreen: about('commuter'),
  CareEventEditScreen: about('commuter'),
  CareEventScreen: {
    inputs: ({vehicleId, careEventId}) => ({
      vehicleId: vehicleId('commuter'),
      careEventId: careEventId('Brake inspection'),
    }),
  },
  CareScreen: about('commuter'),
  EditInsuranceScreen: about('commuter'),
  EditRenewalScreen: about('commuter'),
  InsuranceCompaniesScreen: about('commuter'),
  InsuranceReminderScreen: about('commuter'),
  RenewalReminderScreen: about('commuter'),
} satisfies Partial<Stops>
