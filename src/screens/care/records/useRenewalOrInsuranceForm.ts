import {type RecordFormOptions, useRecordForm} from '@/components/Form/useRecordForm'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import {showAlert} from '@/platform/dialogs/dialogs'
import type {Action} from '@/state/requests/actions'
import type {ErrorEntry} from '@/state/requests/createSlice'
import {useRequest} from '@/state/requests/useRequest'

import type {RecordName} from './topBars'

interface RenewalOrInsuranceFormOptions<Values extends object, Kept, Asked extends Action>
  extends Omit<RecordFormOptions<Values, Kept, Asked>, 'onSuccess' | 'onError'> {
  name: RecordName
  deletion: {
    title: string
    question: string
    button: string
    failure: string
    toRequest: () => Action
  }
  /** Called when the record was saved or deleted. */
  onDone: () => void
}

const showFailure =
  (message: string) =>
  ({response}: ErrorEntry) =>
    showConditionalVehicleErrorAlert({responseError: {response}, message})

/** The form of a renewal or insurance. Saves it from the top bar, and deletes it after a confirmation. */
export function useRenewalOrInsuranceForm<Values extends object, Kept, Asked extends Action>({
  name,
  deletion,
  onDone,
  ...options
}: RenewalOrInsuranceFormOptions<Values, Kept, Asked>) {
  const isNew = options.edited === undefined
  const form = useRecordForm({
    ...options,
    onSuccess: onDone,
    onError: showFailure('Unable to save. Please try again.'),
  })
  const {send, isSending} = useRequest({onSuccess: onDone, onError: showFailure(deletion.failure)})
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
