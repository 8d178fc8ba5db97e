import {useState} from 'react'

import {ServerData} from '@/components/ServerData/ServerData'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useUnsavedChanges} from '@/navigation/host/unsavedChanges'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useRequest} from '@/state/requests/useRequest'
import {removeUserAccess, updateShareRole} from '@/state/vehicleSharing/actions'
import type {SharedUser} from '@/state/vehicleSharing/reducer'
import {getShareVehicleUserById} from '@/state/vehicleSharing/selectors'

import {PersonPage} from './PersonPage'
import {RolePicker} from './RolePicker'
import {useBackToList} from './useBackToList'
import {usePerson} from './usePerson'

/** Somebody who has the vehicle: what he may do with it, and the way to take it away from him. */
export const ShareVehicleUserScreen: NavigationComponent = () => {
  const {vehicleId, userId} = useGlobalNavigationProps('ShareVehicleUserScreen')
  const {person, fetch} = usePerson(vehicleId, state =>
    getShareVehicleUserById(state, {vehicleId, userId}),
  )
  return (
    <ServerData name="the user" fetch={fetch} data={person}>
      {user => <SharedUserPage vehicleId={vehicleId} user={user} />}
    </ServerData>
  )
}
ShareVehicleUserScreen.displayName = 'ShareVehicleUserScreen'
ShareVehicleUserScreen.navigationOptions = {topBar: {title: {text: 'Sharing With'}}}

interface SharedUserPageProps {
  vehicleId: string
  user: SharedUser
}

function SharedUserPage({
  vehicleId,
  user: {_id: userId, name, email, ...user},
}: SharedUserPageProps) {
  const [role, setRole] = useState(user.role)
  const onSuccess = useBackToList()
  const change = useRequest({
    onSuccess,
    onError: () => showAlert('Oops', `Unable to update role for ${name}, please try again.`),
  })
  const removal = useRequest({
    onSuccess,
    onError: () => showAlert('Oops', `Unable to remove access for ${name}, please try again.`),
  })
  const isSending = change.isSending || removal.isSending
  useUnsavedChanges(role !== user.role)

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
