import {useState} from 'react'
import {useStore} from 'react-redux'
import {object, string} from 'yup'

import {useForm} from '@/components/Form/useForm'
import {usePhoneNumberTest} from '@/components/PhoneNumberInput/usePhoneRegion'
import {showAlert} from '@/platform/dialogs/dialogs'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {addContact, type Contact, updateContact} from '@/state/contacts/actions'
import {bulkChangeDriveAlerts} from '@/state/driveAlerts/actions'
import {type Request, useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'

import {isContactChanged, type Recipient, toRecipient, toRuleChanges, type Whom} from './recipient'

/** Saves somebody who is told of impacts: first himself, then the rules of his vehicles, also when the user has closed
 * the form meanwhile. */
export function useRecipientForm(whom: Whom, onDone: () => void) {
  const contactId = 'contactId' in whom ? whom.contactId : undefined
  const {getState} = useStore<RootState>()
  const [initialValues] = useState(() => toRecipient(getState(), whom))
  const isPhoneNumber = usePhoneNumberTest()
  const {run} = useRequest()

  /** Gives his id, or null where he is not saved. */
  async function saveContact(request: Request, recipient: Recipient) {
    if (contactId && !isContactChanged(initialValues, recipient)) return contactId
    const {vehicles: _, ...person} = recipient
    const userId = getAuthorizedUserId(getState())!
    const {success, error} = await request<Contact>(
      contactId ? updateContact(contactId, {userId, ...person}) : addContact(person),
    )
    if (success) return contactId ?? success.data!._id
    if (contactId && error?.response?.status === 403) {
      showAlert('Oops', 'This contact no longer exists.', [{text: 'OK', onPress: onDone}])
    } else if (error) showAlert('Oops', 'Unable to save. Please try again.')
    return null
  }

  async function save(request: Request, recipient: Recipient) {
    const savedId = await saveContact(request, recipient)
    if (savedId === null) {
      form.finishSubmitting()
      return
    }
    const changes = toRuleChanges(getState().driveAlerts.data, savedId, recipient.vehicles)
    const {error} = changes.length > 0 ? await request(bulkChangeDriveAlerts(changes)) : {}
    if (!error) {
      onDone()
      return
    }
    // The contact is saved by then: to send the form again could only add him twice.
    showAlert(
      'Oops',
      `We were unable to save your vehicle selections for the contact you've ${
        contactId ? 'modified' : 'created'
      }, please verify your selections.`,
      [{text: 'OK', onPress: onDone}],
    )
  }

  const form = useForm<Recipient>({
    initialValues,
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
  return form
}
