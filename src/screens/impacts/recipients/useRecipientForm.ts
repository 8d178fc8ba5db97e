import {useRef, useState} from 'react'
import {useStore} from 'react-redux'
import {object, string} from 'yup'

import {useForm} from '@/components/Form/useForm'
import {usePhoneNumberTest} from '@/components/PhoneNumberInput/usePhoneRegion'
import {showAlert} from '@/platform/dialogs/dialogs'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {addContact, type Contact, updateContact} from '@/state/contacts/actions'
import {bulkChangeDriveAlerts} from '@/state/driveAlerts/actions'
import type {SuccessEntry} from '@/state/requests/createSlice'
import {useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'

import {
  findVehicles,
  isContactChanged,
  type Recipient,
  toRecipient,
  toRuleChanges,
  type VehicleChoices,
} from './recipient'

interface RecipientFormOptions {
  /** Of the one who is edited. */
  contactId?: string
  onDone: () => void
}

/** Saves somebody who is told of impacts: first himself, then the rules of his vehicles. */
export function useRecipientForm({contactId, onDone}: RecipientFormOptions) {
  const {getState} = useStore<RootState>()
  const [initialValues] = useState(() => toRecipient(getState(), contactId))
  const isPhoneNumber = usePhoneNumberTest()
  const chosen = useRef<VehicleChoices>({})

  // The contact is saved by then: to send the form again could only add him twice.
  const tellOfVehicles = () =>
    showAlert(
      'Oops',
      `We were unable to save your vehicle selections for the contact you've ${
        contactId ? 'modified' : 'created'
      }, please verify your selections.`,
      [{text: 'OK', onPress: onDone}],
    )
  const rules = useRequest({
    onSuccess: onDone,
    onError: tellOfVehicles,
    onAbort: tellOfVehicles,
  })
  const saveVehicles = (savedId: string) => {
    const changes = toRuleChanges(getState().driveAlerts.data, savedId, chosen.current)
    if (changes.length > 0) rules.send(bulkChangeDriveAlerts(changes))
    else onDone()
  }

  const contact = useRequest({
    onSuccess: ({data}: SuccessEntry<Contact>) => saveVehicles(contactId ?? data!._id),
    onError({response}) {
      form.finishSubmitting()
      if (contactId && response?.status === 403) {
        showAlert('Oops', 'This contact no longer exists.', [{text: 'OK', onPress: onDone}])
      } else showAlert('Oops', 'Unable to save. Please try again.')
    },
    onAbort: () => form.finishSubmitting(),
  })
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
    onSubmit(recipient) {
      const {vehicles, ...person} = recipient
      // The first vehicle of somebody new counts as chosen.
      chosen.current = contactId
        ? vehicles
        : findVehicles(getState().driveAlerts.data, undefined, vehicles)
      if (!contactId) contact.send(addContact(person))
      else if (isContactChanged(initialValues, recipient)) {
        const userId = getAuthorizedUserId(getState())!
        contact.send(updateContact(contactId, {userId, ...person}))
      } else saveVehicles(contactId)
    },
  })
  return form
}
