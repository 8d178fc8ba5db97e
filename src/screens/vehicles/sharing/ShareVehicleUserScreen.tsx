import {type Edited, EditedRecord} from '@/components/Form/EditedRecord'
import {useRecordForm} from '@/components/Form/useRecordForm'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useRequest} from '@/state/requests/useRequest'
import {
  fetchSharedUsers,
  removeUserAccess,
  type SharedUser,
  updateShareRole,
} from '@/state/vehicleSharing/actions'
import {getShareVehicleUserById} from '@/state/vehicleSharing/selectors'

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
ShareVehicleUserScreen.navigationOptions = {topBar: {title: {text: 'Sharing With'}}}

interface SharedUserPageProps {
  vehicleId: string
  edited: Edited<SharedUser>
}

function SharedUserPage({vehicleId, edited}: SharedUserPageProps) {
  const {_id: userId, name, email} = edited.record
  const onSuccess = useClose()
  const form = useRecordForm({
    edited,
    toValues: (user?: SharedUser) => ({role: user!.role}),
    // Without a role there is nothing to save.
    toRequest: ({role}) => updateShareRole(vehicleId, userId, role!),
    onSuccess,
    onError: () => showAlert('Oops', `Unable to update role for ${name}, please try again.`),
  })
  const removal = useRequest({
    onSuccess,
    onError: () => showAlert('Oops', `Unable to remove access for ${name}, please try again.`),
  })
  const isSending = form.isSubmitting || removal.isSending

  useTopBarButton({
    id: 'UpdateShareRoleButton',
    text: 'Save',
    state: isSending ? 'busy' : form.values.role ? 'enabled' : 'disabled',
    onPress: form.submit,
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
      <RolePicker role={form.values.role} onChange={role => form.setValue('role', role)} />
    </PersonPage>
  )
}
