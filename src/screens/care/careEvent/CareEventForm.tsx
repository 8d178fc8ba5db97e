import {type ReactNode, useRef} from 'react'
import type {ScrollViewInstance} from 'react-native'

import type {Edited} from '@/components/Form/EditedRecord'
import {FormPage} from '@/components/Form/FormPage'
import {IntegerRow} from '@/components/Form/IntegerRow'
import {showNotSaved} from '@/components/Form/showNotSaved'
import {TextRow} from '@/components/Form/TextRow'
import {useRecordForm} from '@/components/Form/useRecordForm'
import {TableView} from '@/components/TableView/TableView'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {useOpenPicker} from '@/components/TableView/useOpenPicker'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import type {ScreenOptions} from '@/navigation/host/host.types'
import {type CareEventRecord, createCareEvent, updateCareEvent} from '@/state/careEvents/actions'

import {DateRow} from '../form/DateRow'
import {NotesTable} from '../form/NotesTable'
import {fromPlanned, plannedSchema, toPlanned, withoutUnread} from './careEventValues'
import {useFormBasis} from './useFormBasis'

export const careEventFormOptions: ScreenOptions = {
  topBar: {
    title: {text: 'Service Details'},
    leftButtons: [cancelButton('cancelCompleteCareEventButton')],
  },
}

interface CareEventFormProps {
  vehicleId: string
  /** Absent for a new one. */
  edited?: Edited<CareEventRecord>
  onDone: () => void
  /** Whether another request about the event is running. */
  isBusy?: boolean
  /** Shown below the form. */
  children?: ReactNode
}

/** The form of a planned service: its name, place, due date and reminder. */
export function CareEventForm({children, edited, isBusy, onDone, vehicleId}: CareEventFormProps) {
  const known = useFormBasis(vehicleId)
  const {units} = known
  const page = useRef<ScrollViewInstance>(null)
  const picker = useOpenPicker<'due' | 'reminder'>()
  const form = useRecordForm({
    edited,
    toValues: event => toPlanned({...known, event}),
    schema: plannedSchema,
    fields: {displayName: {next: 'serviceCenter'}, serviceCenter: {next: 'dueMiles'}},
    toRequest(planned, event, unchanged) {
      const write = (plan: typeof planned) => fromPlanned(plan, vehicleId, {...known, event})
      const values = withoutUnread(write(planned), write(unchanged), event)
      return event
        ? updateCareEvent({vehicleId, careEventId: event._id, values})
        : createCareEvent({vehicleId, values})
    },
    onSuccess: onDone,
    onError: showNotSaved,
  })
  useTopBarButton({
    id: 'saveCareEventButton',
    text: 'Save',
    state: isBusy ? 'busy' : form.submitState,
    onPress: form.submit,
  })
  const {notes} = form.values
  const mileage = units.toPreferredUnit('Mileage')
  const miles = units.toPreferredUnit('Miles')

  return (
    <FormPage ref={page}>
      <TableView>
        <TextRow
          {...form.input('displayName')}
          label="Service Name"
          isRequired
          placeholder="Service"
          autoFocus={!edited}
        />
        <TextRow
          {...form.input('serviceCenter')}
          label="Service Center"
          isRequired
          placeholder="Service Center"
        />
        <IntegerRow {...form.input('dueMiles')} label={`Due ${mileage}`} placeholder={miles} />
        <DateRow {...picker.of('due')} {...form.control('dueDate')} label="Due Date" />
      </TableView>
      <TableViewHeading>Reminder</TableViewHeading>
      <TableView>
        <IntegerRow
          {...form.input('notifyMiles')}
          label={`Reminder ${mileage}`}
          placeholder={miles}
        />
        <DateRow {...picker.of('reminder')} {...form.control('notifyDate')} label="Reminder Date" />
      </TableView>
      <NotesTable
        {...form.input('notes')}
        page={page}
        value={notes ?? ''}
        placeholder="Notes"
        accessibilityHint="Enter service notes"
      />
      {children}
    </FormPage>
  )
}
