/*
 * Builds the form for adding or editing a recipient and carries out its saving in two steps. The
 * contact is saved first, because the notification rules refer to it by an id that a new contact
 * gets only from the server's answer. The form's vehicle choices are then compared with the stored
 * rules, and just the differences are sent. A failure of the first step leaves the form open for
 * another try, one of the second ends it.
 */
import {omit} from 'es-toolkit'
import {useStore} from 'react-redux'
import {object, string} from 'yup'

import {applyEdits} from '@/components/Form/applyEdits'
import type {Edited, NotRead} from '@/components/Form/EditedRecord'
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
  // Reads the store at the time of the call, so the same function gives the initial values and,
  // after a fresh read, the newest ones.
  const toValues = () => toRecipient(getState(), whom)
  const isPhoneNumber = usePhoneNumberTest()
  const {run} = useRequest()

  /** Returns the contact's id, or why it could not be saved. */
  async function saveContact(request: Request, recipient: Recipient): Promise<string | NotRead> {
    // The vehicles are left out of the contact, as they are saved in the rules.
    if (!edited) {
      const outcome = await request(addContact(omit(recipient, ['vehicles'])))
      return outcome.kind === 'success' ? outcome.success.data._id : outcome
    }
    // Taken before the read below, since the form follows the record and its initial values may
    // move on while waiting.
    const before = form.initialValues
    const newest = await edited.readForSaving(request)
    if (newest.kind !== 'read') return newest
    const id = newest.record._id
    // If only vehicles were changed, no update of the contact is sent, and saving goes on with the
    // rules.
    if (!isContactChanged(before, recipient)) return id
    // toValues() runs after the read, so the edits are applied to the contact as it is now, not as
    // it was when the form opened.
    const person = omit(applyEdits({before, after: recipient, newest: toValues()}), ['vehicles'])
    const userId = getAuthorizedUserId(getState())!
    const outcome = await request(updateContact(id, {userId, ...person}))
    return outcome.kind === 'success' ? id : outcome
  }

  // While editing, a 403 is taken to mean that the contact is gone, so the form closes after the
  // message. Other failures keep it open.
  function showFailure(error: ErrorEntry) {
    if (edited?.leaveIfGone(error)) return
    if (edited && error.response?.status === 403) {
      showAlert('Oops', 'This contact no longer exists.', [{text: 'OK', onPress: onDone}])
    } else showNotSaved()
  }

  async function save(request: Request, recipient: Recipient) {
    const saved = await saveContact(request, recipient)
    // A string is the id of the saved contact, anything else is the reason why there is none.
    // Reasons other than an error end the submission without a message.
    if (typeof saved !== 'string') {
      form.finishSubmitting()
      if (saved.kind === 'error') showFailure(saved.error)
      return
    }
    // Read only now, so rules that arrived while the contact was being saved are taken into
    // account.
    const changes = toRuleChanges(getState().driveAlerts.data, saved, recipient.vehicles)
    // Without changes nothing is sent, and null counts as success below.
    const outcome = changes.length > 0 ? await request(bulkChangeDriveAlerts(changes)) : null
    if (outcome?.kind !== 'error') {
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

  // The functions above use `form` before this declaration. That works because they run on
  // submission, when it has been assigned.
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
