import {DeleteButton} from '@/components/Button/DeleteButton'
import {FormPage} from '@/components/Form/FormPage'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useCloseButton} from '@/components/TopBarButton/closeButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {deleteContact} from '@/state/contacts/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useRequest} from '@/state/requests/useRequest'

import {RecipientFields} from './RecipientFields'
import {useRecipientForm} from './useRecipientForm'

const CANCEL = 'ContactEditCancelButton'

/** Changes or deletes somebody who is told of impacts. */
export const IncidentDetectionContactEditScreen: NavigationComponent = () => {
  const contactId = useGlobalNavigationProps('IncidentDetectionContactEditScreen', 'contactId')
  const close = useCloseButton(CANCEL)
  const form = useRecipientForm({contactId}, close)
  const deletion = useRequest({
    onSuccess: close,
    onError: () => showAlert('Oops', 'Unable to delete Contact. Please try again.'),
  })
  useTopBarButton({
    id: 'ContactEditSaveButton',
    text: 'Save',
    state: deletion.isSending ? 'busy' : form.submitState,
    onPress: form.submit,
  })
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
IncidentDetectionContactEditScreen.displayName = 'IncidentDetectionContactEditScreen'
IncidentDetectionContactEditScreen.navigationOptions = {
  topBar: {title: {text: 'SMS Recipient'}, leftButtons: [cancelButton(CANCEL)]},
}
