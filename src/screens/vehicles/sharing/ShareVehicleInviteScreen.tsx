import {EditedRecord} from '@/components/Form/EditedRecord'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useRequest} from '@/state/requests/useRequest'
import {cancelInvite, fetchSharedUsers} from '@/state/vehicleSharing/actions'
import {getShareVehicleInvitationById} from '@/state/vehicleSharing/selectors'

import {PersonPage} from './PersonPage'

/** An invitation that has not been accepted yet. */
export const ShareVehicleInviteScreen: NavigationComponent = () => {
  const {vehicleId, invitationId} = useGlobalNavigationProps('ShareVehicleInviteScreen')
  const back = useClose()
  const {send, isSending} = useRequest({
    onSuccess: back,
    onError: () => showAlert('Oops', 'Unable to cancel invite, please try again.'),
  })
  const cancel = () => send(cancelInvite(vehicleId, invitationId))
  // Only a spinner: there is nothing to save here.
  useTopBarButton({
    id: 'ShareVehicleInviteButton',
    text: 'Cancel Invitation',
    state: isSending ? 'busy' : 'absent',
    onPress: cancel,
  })
  return (
    <EditedRecord
      name="invitation"
      read={() => fetchSharedUsers(vehicleId)}
      select={state => getShareVehicleInvitationById(state, {vehicleId, invitationId})}
      close={back}
    >
      {({record}) => (
        <PersonPage
          name={record.invitationEmailTo}
          detail="Pending"
          removal="Cancel Invitation"
          isBusy={isSending}
          onRemove={() =>
            showAlert('Cancel Invitation', 'Are you sure?', [
              {text: 'No, never mind', style: 'cancel'},
              {text: 'Yes, cancel it', style: 'destructive', onPress: cancel},
            ])
          }
        />
      )}
    </EditedRecord>
  )
}
ShareVehicleInviteScreen.navigationOptions = {topBar: {title: {text: 'Sharing With'}}}
