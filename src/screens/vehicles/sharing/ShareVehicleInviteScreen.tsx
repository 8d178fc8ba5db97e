import {ServerData} from '@/components/ServerData/ServerData'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useRequest} from '@/state/requests/useRequest'
import {cancelInvite} from '@/state/vehicleSharing/actions'
import {getShareVehicleInvitationById} from '@/state/vehicleSharing/selectors'

import {PersonPage} from './PersonPage'
import {useBackToList} from './useBackToList'
import {usePerson} from './usePerson'

/** Somebody who is to have the vehicle once he has an account. */
export const ShareVehicleInviteScreen: NavigationComponent = () => {
  const {vehicleId, invitationId} = useGlobalNavigationProps('ShareVehicleInviteScreen')
  const {person, fetch} = usePerson(vehicleId, state =>
    getShareVehicleInvitationById(state, {vehicleId, invitationId}),
  )
  const {send, isSending} = useRequest({
    onSuccess: useBackToList(),
    onError: () => showAlert('Oops', 'Unable to cancel invite, please try again.'),
  })
  const cancel = () => send(cancelInvite(vehicleId, invitationId))
  // There is nothing to press, only something to wait for.
  useTopBarButton({
    id: 'ShareVehicleInviteButton',
    text: 'Cancel Invitation',
    state: isSending ? 'busy' : 'absent',
    onPress: cancel,
  })
  return (
    <ServerData name="the invitation" fetch={fetch} data={person}>
      {({invitationEmailTo}) => (
        <PersonPage
          name={invitationEmailTo}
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
    </ServerData>
  )
}
ShareVehicleInviteScreen.displayName = 'ShareVehicleInviteScreen'
ShareVehicleInviteScreen.navigationOptions = {topBar: {title: {text: 'Sharing With'}}}
