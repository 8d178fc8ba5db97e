import {useState} from 'react'
import {useStore} from 'react-redux'

import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {whenRefused} from '@/state/requests/change'
import {useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'
import {removeUserAccess, updateShareRole} from '@/state/vehicleSharing/actions'
import {getShareVehicleUserById} from '@/state/vehicleSharing/selectors'

import {PersonPage} from './PersonPage'
import {RolePicker} from './RolePicker'
import {useBackToList} from './useBackToList'

/** Somebody who has the vehicle: what he may do with it, and the way to take it away from him. */
export const ShareVehicleUserScreen: NavigationComponent = () => {
  const {vehicleId, userId} = useGlobalNavigationProps('ShareVehicleUserScreen')
  const {getState} = useStore<RootState>()
  // He is gone from the store before the screen is.
  const [user] = useState(() => getShareVehicleUserById(getState(), {vehicleId, userId}))
  const {name = '', email = ''} = user ?? {}
  const [role, setRole] = useState(user?.role)
  const {send, isSending} = useRequest('vehicleSharing', {onSuccess: useBackToList()})

  useTopBarButton({
    id: 'UpdateShareRoleButton',
    text: 'Save',
    state: isSending ? 'busy' : role ? 'enabled' : 'disabled',
    onPress() {
      if (!role) return
      send(
        whenRefused(updateShareRole(vehicleId, userId, role), () =>
          showAlert('Oops', `Unable to update role for ${name}, please try again.`),
        ),
      )
    },
  })
  const remove = () =>
    send(
      whenRefused(removeUserAccess(vehicleId, userId), () =>
        showAlert('Oops', `Unable to remove access for ${name}, please try again.`),
      ),
    )
  return (
    <PersonPage
      name={name}
      detail={email}
      removal="Remove Access"
      onRemove={() =>
        showAlert('Remove User Access', `Are you sure you want to remove access for ${name}?`, [
          {text: 'Cancel', style: 'cancel'},
          {text: 'Delete', style: 'destructive', onPress: remove},
        ])
      }
    >
      <RolePicker role={role} onChange={setRole} />
    </PersonPage>
  )
}
ShareVehicleUserScreen.displayName = 'ShareVehicleUserScreen'
ShareVehicleUserScreen.navigationOptions = {topBar: {title: {text: 'Sharing With'}}}
