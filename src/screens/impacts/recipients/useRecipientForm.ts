import {omit} from 'es-toolkit'
import {useStore} from 'react-redux'
import {object, string} from 'yup'

import {applyEdits} from '@/components/Form/applyEdits'
import type {Edited} from '@/components/Form/EditedRecord'
import {showNotSaved} from '@/components/Form/showNotSaved'
import {useForm} from '@/components/Form/useForm'
import {useFollowedRecord} from '@/components/Form/useRecordForm'
import {usePhoneNumberTest} from '@/components/PhoneNumberInput/usePhoneRegion'
import {showAlert} from '@/platform/dialogs/dialogs'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {addContact, type Contact, updateContact} from '@/state/contacts/actions'
import {bulkChangeDriveAlerts} from '@/state/driveAlerts/actions'
import type {ErrorEntry} from '@/state/requests/createSlice'
import {type Request, useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'

import {
  isContactChanged,
  type Recipient,
  type RecipientTarget,
  toRecipient,
  toRuleChanges,
} from './recipient'

/** The form of a recipient. Saves first the contact and then the notification rules of the vehicles, even if the user
 * closes the form meanwhile. */
export function useRecipientForm(
  whom: RecipientTarget,
  onDone: () => void,
  edited?: Edited<Contact>,
) {
  const {getState} = useStore<RootState>()
  const toValues = () => toRecipient(getState(), whom)
  const isPhoneNumber = usePhoneNumberTest()
  const {run} = useRequest()

  /** Returns the contact's id, or the failure. */
  async function saveContact(
    request: Request,
    recipient: Recipient,
  ): Promise<{id?: string; error?: ErrorEntry}> {
    if (!edited) {
      const {success, error} = await request(addContact(omit(recipient, ['vehicles'])))
      return {id: success?.data!._id, error}
    }
    const before = form.initialValues
    const {record, error} = await edited.readForSaving(request)
    if (!record) return {error}
    const id = record._id
    if (!isContactChanged(before, recipient)) return {id}
    const person = omit(applyEdits({before, after: recipient, newest: toValues()}), ['vehicles'])
    const userId = getAuthorizedUserId(getState())!
    const outcome = await request(updateContact(id, {userId, ...person}))
    return outcome.success ? {id} : {error: outcome.error}
  }

  function showFailure(error: ErrorEntry) {
    if (edited?.leaveIfGone(error)) return
    if (edited && error.response?.status === 403) {
      showAlert('Oops', 'This contact no longer exists.', [{text: 'OK', onPress: onDone}])
    } else showNotSaved()
  }

  async function save(request: Request, recipient: Recipient) {
    const {id: savedId, error: failure} = await saveContact(request, recipient)
    if (savedId === undefined) {
      form.finishSubmitting()
      if (failure) showFailure(failure)
      return
    }
    const changes = toRuleChanges(getState().driveAlerts.data, savedId, recipient.vehicles)
    const {error} = changes.length > 0 ? await request(bulkChangeDriveAlerts(changes)) : {}
    if (!error) {
      onDone()
      return
    }
    // The contact is already saved: sending the form again would create a second one.
    showAlert(
      'Oops',
      `We were unable to save your vehicle selections for the contact you've ${
        edited ? 'modified' : 'created'
      }, please verify your selections.`,
      [{text: 'OK', onPress: onDone}],
    )
  }

  const form = useForm<Recipient>({
    initialValues: toValues(),
    schema: object({
      name: string().required('Name is required.'),
      phoneNumber: string()
        .required('Mobile Number is required.')
        .test('phoneNumber', 'Mobile number is invalid.', isPhoneNumber),
    }),
    fields: {
      name: {next: 'phoneNumber', trim: 'whenLeft', checkedWhenLeft: true},
      phoneNumber: {checkedWhenLeft: true},
    },
    onSubmit: recipient => run(request => save(request, recipient)),
  })
  useFollowedRecord(form, edited?.record, toValues)
  return form
}
