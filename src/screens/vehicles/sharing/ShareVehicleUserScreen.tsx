import {useState} from 'react'

import {type Edited, EditedRecord} from '@/components/Form/EditedRecord'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useClose} from '@/navigation/commands/useClose'
import {useUnsavedChanges} from '@/navigation/host/unsavedChanges'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useRequest} from '@/state/requests/useRequest'
import {fetchSharedUsers, removeUserAccess, updateShareRole} from '@/state/vehicleSharing/actions'
import type {SharedUser} from '@/state/vehicleSharing/reducer'
import {getShareVehicleUserById} from '@/state/vehicleSharing/selectors'
import type {VehicleRole} from '@/state/vehicles/vehicle'

import {PersonPage} from './PersonPage'
import {RolePicker} from './RolePicker'

/** A user with whom the vehicle is shared: his role, and a button to remove him. */
export const ShareVehicleUserScreen: NavigationComponent = () => {
  const {vehicleId, userId} = useGlobalNavigationProps('ShareVehicleUserScreen')
  return (
    <EditedRecord
      name="user"
      read={() => fetchSharedUsers(vehicleId)}
      select={state => getShareVehicleUserById(state, {vehicleId, userId})}
      close={useClose()}
    >
      {edited => <SharedUserPage vehicleId={vehicleId} edited={edited} />}
    </EditedRecord>
  )
}
ShareVehicleUserScreen.displayName = 'ShareVehicleUserScreen'
ShareVehicleUserScreen.navigationOptions = {topBar: {title: {text: 'Sharing With'}}}

interface SharedUserPageProps {
  vehicleId: string
  edited: Edited<SharedUser>
}

function SharedUserPage({vehicleId, edited}: SharedUserPageProps) {
  const {_id: userId, name, email, role: presentRole} = edited.record
  const [chosenRole, setRole] = useState<VehicleRole>()
  const role = chosenRole ?? presentRole
  useUnsavedChanges(role !== presentRole)
  const onSuccess = useClose()
  const change = useRequest({
    onSuccess,
    onError(error) {
      if (edited.leaveIfGone(error)) return
      showAlert('Oops', `Unable to update role for ${name}, please try again.`)
    },
  })
  const removal = useRequest({
    onSuccess,
    onError: () => showAlert('Oops', `Unable to remove access for ${name}, please try again.`),
  })
  const isSending = change.isSending || removal.isSending

  useTopBarButton({
    id: 'UpdateShareRoleButton',
    text: 'Save',
    state: isSending ? 'busy' : role ? 'enabled' : 'disabled',
    onPress: () => change.send(updateShareRole(vehicleId, userId, role)),
  })
  return (
    <PersonPage
      name={name}
      detail={email}
      removal="Remove Access"
      isBusy={isSending}
      onRemove={() =>
        showAlert('Remove User Access', `Are you sure you want to remove access for ${name}?`, [
          {text: 'Cancel', style: 'cancel'},
          {
            text: 'Delete',
            style: 'destructive',
            onPress: () => removal.send(removeUserAccess(vehicleId, userId)),
          },
        ])
      }
    >
      <RolePicker role={role} onChange={setRole} />
    </PersonPage>
  )
}
