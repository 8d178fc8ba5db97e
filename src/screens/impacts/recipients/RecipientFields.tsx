/*
 * Renders the inputs shared by the forms for adding and editing a recipient: name, number, whether
 * he is the user, and a row that leads to the choice of vehicles. All values live in the form
 * object of the caller, and this component keeps no state of its own. The vehicles screen reports
 * its choices back into that form, which updates the count shown here.
 */
import {StyleSheet, View} from 'react-native'

import {FormErrorText} from '@/components/Form/FormErrorText'
import {TextRow} from '@/components/Form/TextRow'
import type {Form} from '@/components/Form/useForm'
import {PhoneNumberTextInput} from '@/components/PhoneNumberInput/PhoneNumberTextInput'
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCellWithCircleCheckbox} from '@/components/TableView/TableViewCellWithCircleCheckbox'
import {TableViewCellWithDisclosureIndicator} from '@/components/TableView/TableViewCellWithDisclosureIndicator'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {screen} from '@/navigation/rootLayout'
import {pluralizeByCount} from '@/platform/text/pluralizeByCount'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import {type Recipient, toVehicleChoices} from './recipient'

interface RecipientFieldsProps {
  form: Form<Recipient>
  /** The id of the edited recipient. */
  contactId?: string
  /** Focuses the name when the screen opens. */
  autoFocus?: boolean
}

export function RecipientFields({autoFocus, contactId, form}: RecipientFieldsProps) {
  const theme = useTheme()
  const componentId = useHostComponentId()
  // Only reads the rules. The screens around the form fetch them, and without rules the count is
  // 0.
  const rules = useSelector(({driveAlerts}: RootState) => driveAlerts.data)
  // For a new recipient isSelf may be undefined, which is shown as unticked. The form keeps
  // undefined until the first tap sets it to true.
  const {isSelf = false, vehicles} = form.values
  // Counts the result of rules and choices together. If the rules of vehicles 0 and 2 out of three
  // name the contact and the user has chosen vehicle 1, the count is 3. A choice for a vehicle
  // without loaded rules is not counted.
  const count = Object.values(toVehicleChoices(rules, contactId, vehicles)).filter(Boolean).length
  // A field with text and an empty one take their error from different lookups, so both cases need
  // checking when the form's error handling changes.
  const errorOf = (field: 'name' | 'phoneNumber') =>
    form.values[field] ? form.errorOf(field) : form.shownErrorOf(field)
  // The vehicles screen starts with the choices as they are at the press and continues on its own
  // copy. Each change comes back through onChange, so the choices are in the form even if the user
  // simply goes back.
  const openVehicles = () =>
    ThrottleNavigation.push(
      componentId,
      screen('IncidentDetectionVehiclesScreen', {
        contactId,
        choices: vehicles,
        onChange: choices => form.setValue('vehicles', choices),
      }),
    )
  return (
    <>
      <TableViewHeading>Recipient</TableViewHeading>
      <TableView>
        <TextRow
          {...form.input('name')}
          label="Name"
          isRequired
          placeholder="Recipient Name"
          autoCapitalize="words"
          autoFocus={autoFocus}
        />
        <TextRow
          {...form.input('phoneNumber')}
          label="Mobile Number"
          isRequired
          InputAs={PhoneNumberTextInput}
          placeholder="Recipient Number"
        />
        <TableViewCellWithCircleCheckbox
          selected={isSelf}
          onPress={() => form.setValue('isSelf', !isSelf)}
        >
          <LabelText style={{color: theme[isSelf ? 'text/link' : 'text/placeholder']}}>
            This Is Me
          </LabelText>
        </TableViewCellWithCircleCheckbox>
      </TableView>
      <View style={styles.errors}>
        <FormErrorText>{errorOf('name')}</FormErrorText>
        <FormErrorText>{errorOf('phoneNumber')}</FormErrorText>
      </View>
      <TableViewHeading>Apply To Vehicles</TableViewHeading>
      <TableView>
        <TableViewCellWithDisclosureIndicator onPress={openVehicles}>
          <LabelText>
            {count} {pluralizeByCount(count)('Vehicle')} Selected
          </LabelText>
        </TableViewCellWithDisclosureIndicator>
      </TableView>
    </>
  )
}

/**
 * The minimum height keeps a gap between the two tables when neither field has an error.
 */
const styles = StyleSheet.create({
  errors: {gap: 5, minHeight: 25, paddingVertical: 8, paddingHorizontal: 15},
})
