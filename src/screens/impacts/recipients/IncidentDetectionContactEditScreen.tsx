/*
 * Shows one stored SMS recipient in a modal, where he can be changed or deleted. EditedRecord
 * looks the contact up by its id in the contacts state and hands it on as `edited`, and the
 * notification rules are awaited inside it before the form is built. Saving goes through
 * useRecipientForm and deleting through a request of its own. Both end in the same callback, which
 * closes the modal.
 */
import {DeleteButton} from '@/components/Button/DeleteButton'
import {type Edited, EditedRecord} from '@/components/Form/EditedRecord'
import {FormPage} from '@/components/Form/FormPage'
import {useAllRules} from '@/components/NotificationRules/useAllRules'
import {ServerData} from '@/components/ServerData/ServerData'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {type Contact, deleteContact, fetchContacts} from '@/state/contacts/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useRequest} from '@/state/requests/useRequest'

import {RecipientFields} from './RecipientFields'
import {useRecipientForm} from './useRecipientForm'

/** Edits or deletes an SMS recipient. */
export const IncidentDetectionContactEditScreen: NavigationComponent = () => {
  const contactId = useGlobalNavigationProps('IncidentDetectionContactEditScreen', 'contactId')
  const close = useClose('modal')
  // They determine about which vehicles he is informed.
  const {rules, fetch} = useAllRules()
  return (
    <EditedRecord
      name="contact"
      read={fetchContacts}
      select={({contacts}) => contacts.data?.find(({_id}) => _id === contactId)}
      isSentWhole
      close={close}
    >
      {edited => (
        <ServerData name="the vehicles" fetch={fetch} data={rules}>
          {() => <ContactForm edited={edited} onDone={close} />}
        </ServerData>
      )}
    </EditedRecord>
  )
}
IncidentDetectionContactEditScreen.navigationOptions = {
  topBar: {title: {text: 'SMS Recipient'}, leftButtons: [cancelButton('ContactEditCancelButton')]},
}

interface ContactFormProps {
  edited: Edited<Contact>
  onDone: () => void
}

function ContactForm({edited, onDone}: ContactFormProps) {
  const contactId = edited.record._id
  // Passing `edited` makes the hook update this contact. Without it, saving would add a second
  // one.
  const form = useRecipientForm({contactId}, onDone, edited)
  // A failed deletion leaves the form open with what was typed, as onDone is called on success
  // only.
  const deletion = useRequest({
    onSuccess: onDone,
    onError: () => showAlert('Oops', 'Unable to delete Contact. Please try again.'),
  })
  // A deletion under way takes precedence over the form's own state, so the button is busy while
  // the contact is being removed.
  useTopBarButton({
    id: 'ContactEditSaveButton',
    text: 'Save',
    state: deletion.isSending ? 'busy' : form.submitState,
    onPress: form.submit,
  })
  // The question names the contact by the form's initial values, not by a name that is being typed
  // and not yet saved.
  const askToDelete = () =>
    showAlert(
      `Delete “${form.initialValues.name}”`,
      'Are you sure you want to delete this contact from your account?',
      [
        {
          text: 'Delete Contact',
          style: 'destructive',
          onPress: () => deletion.send(deleteContact(contactId)),
        },
        {text: 'Cancel', style: 'cancel'},
      ],
    )
  return (
    <FormPage>
      <RecipientFields form={form} contactId={contactId} />
      <DeleteButton onPress={askToDelete}>Delete Contact</DeleteButton>
    </FormPage>
  )
}
