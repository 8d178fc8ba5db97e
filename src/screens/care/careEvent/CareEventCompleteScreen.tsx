import {useRef} from 'react'
import type {ScrollViewInstance} from 'react-native'

import type {Edited} from '@/components/Form/EditedRecord'
import {FieldRow} from '@/components/Form/FieldRow'
import {FormPage} from '@/components/Form/FormPage'
import {IntegerRow} from '@/components/Form/IntegerRow'
import {TextRow} from '@/components/Form/TextRow'
import {useRecordForm} from '@/components/Form/useRecordForm'
import {CurrencyInput} from '@/components/NumberInput/CurrencyInput'
import {TableView} from '@/components/TableView/TableView'
import {useOpenPicker} from '@/components/TableView/useOpenPicker'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {type CareEventRecord, updateCareEvent} from '@/state/careEvents/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {DateRow} from '../form/DateRow'
import {NotesTable} from '../form/NotesTable'
import {doneSchema, fromDone, toDone} from './careEventValues'
import {EditedCareEvent} from './EditedCareEvent'
import {useFormBasis} from './useFormBasis'

/** Marks a service as done, with its details. */
export const CareEventCompleteScreen: NavigationComponent = () => {
  const ids = useGlobalNavigationProps('CareEventCompleteScreen')
  const close = useClose('modal')
  return (
    <EditedCareEvent {...ids} close={close}>
      {edited => <CompletionForm vehicleId={ids.vehicleId} edited={edited} onDone={close} />}
    </EditedCareEvent>
  )
}
CareEventCompleteScreen.navigationOptions = {
  topBar: {
    title: {text: 'Service Details'},
    leftButtons: [cancelButton('cancelCompleteCareEventButton')],
  },
}

interface CompletionFormProps {
  vehicleId: string
  edited: Edited<CareEventRecord>
  onDone: () => void
}

function CompletionForm({edited, onDone, vehicleId}: CompletionFormProps) {
  const known = useFormBasis(vehicleId)
  const {units} = known
  const page = useRef<ScrollViewInstance>(null)
  const picker = useOpenPicker<'completed'>()
  const form = useRecordForm({
    edited,
    toValues: event => toDone({...known, event}),
    schema: doneSchema,
    fields: {displayName: {next: 'serviceCenter'}},
    toRequest: (done, event) =>
      updateCareEvent({
        vehicleId,
        careEventId: edited.record._id,
        values: fromDone(done, {...known, event}),
      }),
    onSuccess: onDone,
    onError: () => showAlert('Oops', 'Unable to complete. Please try again.'),
  })
  // The prefilled values may all be right, so the button is enabled until a first attempt shows what is
  // missing.
  const isUntried = !form.isChanged && !form.hasTriedToSubmit
  useTopBarButton({
    id: 'saveCompleteCareEventButton',
    text: 'Complete',
    state: form.isSubmitting ? 'busy' : form.isValid || isUntried ? 'enabled' : 'disabled',
    onPress: form.submit,
  })
  const {cents, notes} = form.values

  return (
    <FormPage ref={page}>
      <TableView>
        <TextRow
          {...form.input('displayName')}
          label="Service Name"
          isRequired
          placeholder="Not Provided"
        />
        <TextRow
          {...form.input('serviceCenter')}
          label="Service Center"
          isRequired
          placeholder="Not Provided"
        />
        <FieldRow label="Cost of Service">
          <CurrencyInput
            value={cents}
            onValueChange={value => form.setValue('cents', value)}
            accessibilityHint="Enter Cost of Service"
            style={{flex: 1}}
          />
        </FieldRow>
        <IntegerRow
          {...form.input('odometer')}
          label={`${units.toPreferredUnit('Mileage')} Completed`}
          // Unlike the planned distance, it may be empty at first.
          isRequired
          placeholder="Not Provided"
        />
        <DateRow
          {...picker.of('completed')}
          {...form.control('completedAt')}
          label="Date Completed"
        />
      </TableView>
      <NotesTable
        {...form.input('notes')}
        page={page}
        value={notes ?? ''}
        accessibilityHint="Enter any service notes"
      />
    </FormPage>
  )
}
