import {useContext} from 'react'
import {useStore} from 'react-redux'
import {object, string} from 'yup'

import {DeleteButton} from '@/components/Button/DeleteButton'
import {FormPage} from '@/components/Form/FormPage'
import {TextRow} from '@/components/Form/TextRow'
import {PhoneNumberTextInput} from '@/components/PhoneNumberInput/PhoneNumberTextInput'
import {useInvalidNumberAlert} from '@/components/PhoneNumberInput/useInvalidNumberAlert'
import {usePhoneNumberTest} from '@/components/PhoneNumberInput/usePhoneRegion'
import {TableView} from '@/components/TableView/TableView'
import {useOpenPicker} from '@/components/TableView/useOpenPicker'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {HostedInstanceContext} from '@/navigation/host/hostedInstance'
import {useSearchBarTopBarOptions} from '@/navigation/options/searchBarTopBar'
import {screen} from '@/navigation/rootLayout'
import {deleteInsurance, upsertInsurance} from '@/state/insurance/actions'
import type {RootState} from '@/state/rootReducer'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {ChoiceRow} from '../form/ChoiceRow'
import {DateRow} from '../form/DateRow'
import {ReminderLeadRow} from '../records/ReminderLeadRow'
import {useRecordForm} from '../records/useRecordForm'
import {toInsuranceRequest, toInsuranceValues} from './insuranceValues'

interface InsuranceFormProps {
  vehicleId: string
  isNew?: boolean
  onDone: () => void
}

/** Edits the insurance card of a vehicle. */
export function InsuranceForm({vehicleId, isNew = false, onDone}: InsuranceFormProps) {
  const {componentId} = useContext(HostedInstanceContext)
  const insurance = getVehicleByVehicleId(useStore<RootState>().getState(), {vehicleId})?.insurance
  const isPhoneNumber = usePhoneNumberTest()
  // Whoever wrote the card may have done so elsewhere, or with an extension. That must not keep it from being saved.
  const isContact = (text: string | undefined) =>
    text === insurance?.agentPhone || isPhoneNumber(text)
  const tellInvalidNumber = useInvalidNumberAlert()
  const searchBar = useSearchBarTopBarOptions('Search')
  const picker = useOpenPicker<'effective' | 'expiration'>()
  const name = `“${insurance?.company ?? 'Insurance'}”`
  const {form, askToDelete} = useRecordForm({
    name: 'Insurance',
    isNew,
    slice: 'insurance',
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
    toRequest: values => upsertInsurance({vehicleId, insurance: toInsuranceRequest(values)}),
    deletion: {
      title: `Delete ${name} Card`,
      question: 'Are you sure you want to delete this insurance card?',
      button: 'Delete Card',
      failure: `Unable to delete ${name} card. Please try again.`,
      toRequest: () => deleteInsurance(vehicleId),
    },
    onDone,
  })
  const {agentContact, company} = form.values
  const contact = form.input('agentContact')

  const openCompanies = () =>
    ThrottleNavigation.push(
      componentId,
      screen(
        'InsuranceCompaniesScreen',
        {selectedCompany: company, onChoose: chosen => form.setValue('company', chosen)},
        // The search bar is there while the screen slides in.
        searchBar,
      ),
    )
  return (
    <FormPage>
      <TableView>
        <ChoiceRow label="Company" isRequired value={company} onPress={openCompanies} />
        <TextRow {...form.input('policyNumber')} label="Policy Number" placeholder="#" />
        <TextRow
          {...form.input('agentName')}
          label="Agent Name"
          placeholder="Name"
          autoCapitalize="words"
        />
        <TextRow
          {...contact}
          label="Agent Contact"
          InputAs={PhoneNumberTextInput}
          placeholder="Phone Number"
          onBlur={() => {
            contact.onBlur()
            if (!isContact(agentContact)) tellInvalidNumber()
          }}
        />
        <TextRow
          {...form.input('insuredName')}
          label="Insured Name"
          placeholder="Name"
          autoCapitalize="words"
        />
        <DateRow
          {...picker.of('effective')}
          {...form.control('effectiveDate')}
          label="Effective Date"
        />
        <DateRow
          {...picker.of('expiration')}
          {...form.control('expirationDate')}
          label="Expiration Date"
        />
        <ReminderLeadRow name="Insurance" {...form.control('lead')} />
      </TableView>
      {!isNew && <DeleteButton onPress={askToDelete}>Delete Insurance</DeleteButton>}
    </FormPage>
  )
}
