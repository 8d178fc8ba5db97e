import {about, type Seeded, type Stops} from '../Stop'

const event = {
  inputs: ({vehicleId, careEventId}: Seeded) => ({
    vehicleId: vehicleId('commuter'),
    careEventId: careEventId('Brake inspection'),
  }),
}

const eventForm = {...event, isModal: true, over: 'CareEventScreen'} as const

const lead = () => ({lead: {value: 2, period: 'week'} as const, onChoose: () => {}})

export const care = {
  AddInsuranceCompanyScreen: {isModal: true},
  AddInsuranceScreen: {...about('pickup'), isModal: true},
  AddRenewalScreen: {...about('commuter'), isModal: true},
  CareEventCompleteScreen: eventForm,
  CareEventCreateScreen: {...about('commuter'), isModal: true},
  CareEventDismissScreen: eventForm,
  CareEventEditScreen: eventForm,
  CareEventScreen: event,
  CareScreen: [about('commuter'), {...about('family'), caption: 'no care plan'}],
  EditInsuranceScreen: [
    {...about('commuter'), isModal: true},
    {...about('shared'), isModal: true, caption: 'may only look'},
  ],
  EditRenewalScreen: {
    isModal: true,
    inputs: ({vehicleId}) => ({vehicleId: vehicleId('pickup'), renewalId: '3c4d'}),
  },
  InsuranceCompaniesScreen: {
    over: 'AddInsuranceScreen',
    inputs: () => ({selectedCompany: 'Lakeshore Mutual', onChoose: () => {}}),
  },
  InsuranceReminderScreen: {over: 'AddInsuranceScreen', inputs: lead},
  RenewalReminderScreen: {over: 'AddRenewalScreen', inputs: lead},
} satisfies Partial<Stops>
