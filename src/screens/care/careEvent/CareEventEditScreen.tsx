import {useContext, useRef} from 'react'
import type {View} from 'react-native'

import {useActionSheet} from '@/components/ActionSheet/useActionSheet'
import {DeleteButton} from '@/components/Button/DeleteButton'
import {HostedInstanceContext} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {deleteCareEvent} from '@/state/careEvents/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useRequest} from '@/state/requests/useRequest'

import {CareEventForm, careEventFormOptions} from './CareEventForm'

/** Changes or deletes a care event. */
export const CareEventEditScreen: NavigationComponent = () => {
  const {vehicleId, careEventId} = useGlobalNavigationProps('CareEventEditScreen')
  const {componentId} = useContext(HostedInstanceContext)
  const deleteButton = useRef<View>(null)
  const showActionSheet = useActionSheet()
  const leave = () => {
    // The page below shows what is gone.
    void screenHost.pop('CareEventScreen')
    void screenHost.dismissModal(componentId)
  }
  const {send, isSending} = useRequest('careEvents', {
    onSuccess: leave,
    onError({response}) {
      // Somebody else was faster.
      if (response?.status === 404) leave()
      else showAlert('Oops', 'Unable to delete. Please try again.')
    },
  })
  const askToDelete = () =>
    showActionSheet({
      title: 'Delete Care Event?',
      message: 'Are you sure you want to delete this Care Event?',
      options: [
        {
          title: 'Delete',
          isDestructive: true,
          onPress: () => send(deleteCareEvent({vehicleId, careEventId})),
        },
      ],
      anchor: deleteButton,
    })
  return (
    <CareEventForm vehicleId={vehicleId} careEventId={careEventId} isBusy={isSending}>
      <DeleteButton ref={deleteButton} onPress={askToDelete}>
        Delete Event
      </DeleteButton>
    </CareEventForm>
  )
}
CareEventEditScreen.displayName = 'CareEventEditScreen'
CareEventEditScreen.navigationOptions = careEventFormOptions
