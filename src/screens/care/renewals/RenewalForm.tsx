import {useRef} from 'react'
import {useStore} from 'react-redux'
import {object, string} from 'yup'

import {DeleteButton} from '@/components/Button/DeleteButton'
import type {Edited} from '@/components/Form/EditedRecord'
import {FormPage} from '@/components/Form/FormPage'
import {TextRow} from '@/components/Form/TextRow'
import {TableView} from '@/components/TableView/TableView'
import {useOpenPicker} from '@/components/TableView/useOpenPicker'
import type {RootState} from '@/state/rootReducer'
import {deleteRenewal, upsertRenewal} from '@/state/vehicles/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import type {Renewal} from '@/state/vehicles/vehicle'
import {asSent, keepUnchanged} from '@/state/writeBack'

import {DateRow} from '../form/DateRow'
import {ReminderLeadRow} from '../records/ReminderLeadRow'
import {useRenewalOrInsuranceForm} from '../records/useRenewalOrInsuranceForm'
import {generateRenewalId} from './generateRenewalId'
import {toRenewalRequest, toRenewalValues} from './renewalValues'

const schema = object({name: string().trim().required('Name is required.')})

interface RenewalFormProps {
  vehicleId: string
  /** Absent for a new one. */
  edited?: Edited<Renewal>
  onDone: () => void
}

/** The form of a renewal. */
export function RenewalForm({vehicleId, edited, onDone}: RenewalFormProps) {
  const store = useStore<RootState>()
  // Kept for further attempts: an earlier one may have reached the service.
  const newId = useRef<string>(undefined)
  const getId = () =>
    edited?.record.id ??
    (newId.current ??= generateRenewalId(
      getVehicleByVehicleId(store.getState(), {vehicleId})?.renewals ?? {},
    ))
  const picker = useOpenPicker<'start' | 'due'>()
  const {form, askToDelete} = useRenewalOrInsuranceForm({
    name: 'Renewal',
    edited,
    toValues: toRenewalValues,
    schema,
    toRequest(values, renewal, unchanged) {
      const renewalId = getId()
      const stored = getVehicleByVehicleId(store.getState(), {vehicleId})?._document.reminders
      const sent = asSent(stored?.[renewalId])
      const body = keepUnchanged({
        sent: {renewal: sent, reminder: sent},
        before: toRenewalRequest(unchanged, renewal),
        after: toRenewalRequest(values, renewal),
      })
      return upsertRenewal({vehicleId, renewalId, ...body})
    },
    deletion: {
      title: `Delete “${edited?.record.name || 'Renewal'}”`,
      question: 'Are you sure you want to delete this renewal?',
      button: 'Delete Renewal',
      failure: 'Unable to delete the renewal. Please try again.',
      toRequest: () => deleteRenewal({vehicleId, renewalId: getId()}),
    },
    onDone,
  })

  return (
    <FormPage>
      <TableView>
        <TextRow
          {...form.input('name')}
          label="Name"
          isRequired
          placeholder="Renewal Name"
          autoFocus={!edited}
        />
        <DateRow
          {...picker.of('start')}
          {...form.control('startDate')}
          label="Start Date"
          isRequired
        />
        <DateRow {...picker.of('due')} {...form.control('dueDate')} label="Due Date" isRequired />
        <ReminderLeadRow name="Renewal" {...form.control('lead')} />
      </TableView>
      {edited && <DeleteButton onPress={askToDelete}>Delete Renewal</DeleteButton>}
    </FormPage>
  )
}
