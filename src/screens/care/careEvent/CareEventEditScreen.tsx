import {useRef} from 'react'
import type {ViewInstance} from 'react-native'

import {useActionSheet} from '@/components/ActionSheet/useActionSheet'
import {DeleteButton} from '@/components/Button/DeleteButton'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {deleteCareEvent} from '@/state/careEvents/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useRequest} from '@/state/requests/useRequest'

import {CareEventForm, careEventFormOptions} from './CareEventForm'
import {EditedCareEvent} from './EditedCareEvent'

/** Edits or deletes a care event. */
export const CareEventEditScreen: NavigationComponent = () => {
  const ids = useGlobalNavigationProps('CareEventEditScreen')
  const close = useClose('modal')
  const deleteButton = useRef<ViewInstance>(null)
  const showActionSheet = useActionSheet()
  const {send, isSending} = useRequest({
    // The screen below closes by itself.
    onSuccess: close,
    onError: () => showAlert('Oops', 'Unable to delete. Please try again.'),
  })
  const askToDelete = () =>
    showActionSheet({
      title: 'Delete Care Event?',
      message: 'Are you sure you want to delete this Care Event?',
      options: [
        {
          title: 'Delete',
          isDestructive: true,
          onPress: () => send(deleteCareEvent(ids)),
        },
      ],
      anchor: deleteButton,
    })
  return (
    <EditedCareEvent {...ids} close={close}>
      {edited => (
        <CareEventForm vehicleId={ids.vehicleId} edited={edited} isBusy={isSending} onDone={close}>
          <DeleteButton ref={deleteButton} onPress={askToDelete}>
            Delete Event
          </DeleteButton>
        </CareEventForm>
      )}
    </EditedCareEvent>
  )
}
CareEventEditScreen.navigationOptions = careEventFormOptions
