import {DeleteButton} from '@/components/Button/DeleteButton'
import {FormPage} from '@/components/Form/FormPage'
import {TextRow} from '@/components/Form/TextRow'
import {PhoneNumberTextInput} from '@/components/PhoneNumberInput/PhoneNumberTextInput'
import {useInvalidNumberAlert} from '@/components/PhoneNumberInput/useInvalidNumberAlert'
import {TableView} from '@/components/TableView/TableView'
import {useOpenPicker} from '@/components/TableView/useOpenPicker'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {useSearchBarTopBarOptions} from '@/navigation/options/searchBarTopBar'
import {screen} from '@/navigation/rootLayout'

import {ChoiceRow} from '../form/ChoiceRow'
import {DateRow} from '../form/DateRow'
import {ReminderLeadRow} from '../records/ReminderLeadRow'
import {type InsuranceFormOptions, useInsuranceForm} from './useInsuranceForm'

/** The form for a vehicle's insurance. */
export function InsuranceForm(options: InsuranceFormOptions) {
  const componentId = useHostComponentId()
  const {form, askToDelete} = useInsuranceForm(options)
  const showInvalidNumber = useInvalidNumberAlert()
  const searchBar = useSearchBarTopBarOptions('Search')
  const picker = useOpenPicker<'effective' | 'expiration'>()
  const {company} = form.values
  const contact = form.input('agentContact')

  const openCompanies = () =>
    ThrottleNavigation.push(
      componentId,
      screen(
        'InsuranceCompaniesScreen',
        {selectedCompany: company, onChoose: chosen => form.setValue('company', chosen)},
        // Set in the layout, so that the search bar is there while the screen slides in.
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
            if (form.errorOf('agentContact')) showInvalidNumber()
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
      {options.edited && <DeleteButton onPress={askToDelete}>Delete Insurance</DeleteButton>}
    </FormPage>
  )
}
