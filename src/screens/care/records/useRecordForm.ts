import type {FormOptions} from '@/components/Form/createForm'
import {useRequestForm} from '@/components/Form/useRequestForm'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import {showAlert} from '@/platform/dialogs/dialogs'
import type {Action} from '@/state/requests/actions'
import type {ErrorEntry} from '@/state/requests/createSlice'
import {useRequest} from '@/state/requests/useRequest'

import type {RecordName} from './topBars'

interface RecordFormOptions<Values extends object> extends Omit<FormOptions<Values>, 'onSubmit'> {
  name: RecordName
  isNew: boolean
  toRequest: (values: Values) => Action
  deletion: {
    title: string
    question: string
    button: string
    failure: string
    toRequest: () => Action
  }
  /** The record is saved or deleted. */
  onDone: () => void
}

const tellFailure =
  (message: string) =>
  ({response}: ErrorEntry) =>
    showConditionalVehicleErrorAlert({responseError: {response}, message})

/** Saves a record of a vehicle from the top bar, and deletes it when the user has confirmed that. */
export function useRecordForm<Values extends object>({
  name,
  isNew,
  deletion,
  onDone,
  ...options
}: RecordFormOptions<Values>) {
  const form = useRequestForm({
    ...options,
    onSuccess: onDone,
    onError: tellFailure('Unable to save. Please try again.'),
  })
  const {send, isSending} = useRequest({
    onSuccess: onDone,
    onError(error) {
      // Somebody else was faster.
      if (error.response?.status === 404) onDone()
      else tellFailure(deletion.failure)(error)
    },
  })
  useTopBarButton({
    id: `${isNew ? 'add' : 'edit'}${name}SaveButton`,
    text: isNew ? 'Add' : 'Save',
    state: isSending ? 'busy' : form.submitState,
    onPress: form.submit,
  })
  const askToDelete = () =>
    showAlert(deletion.title, deletion.question, [
      {text: deletion.button, style: 'destructive', onPress: () => send(deletion.toRequest())},
      {text: 'Cancel', style: 'cancel'},
    ])
  return {form, askToDelete}
}
