import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {Page} from '@/components/Layout/Page'
import {ServerData} from '@/components/ServerData/ServerData'
import {useFetch} from '@/components/ServerData/useFetch'
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCellWithDisclosureIndicator} from '@/components/TableView/TableViewCellWithDisclosureIndicator'
import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {type OpenedComponent, screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fetchSharedUsers} from '@/state/vehicleSharing/actions'
import {
  getShareVehicleInvitationsListByVehicleId,
  getShareVehicleUsersListByVehicleId,
} from '@/state/vehicleSharing/selectors'
import type {VehicleRole} from '@/state/vehicles/vehicle'
import {useTheme} from '@/themes/useTheme'

import {formatRole} from './roles'

const ADD = 'AddUserButton'

/** The users with whom the vehicle is shared, and invited people. */
export const ShareVehicleScreen: NavigationComponent = () => {
  const componentId = useHostComponentId()
  const vehicleId = useGlobalNavigationProps('ShareVehicleScreen', 'vehicleId')
  const fetch = useFetch(fetchSharedUsers, [vehicleId])
  const push = (next: OpenedComponent) => void ThrottleNavigation.push(componentId, next)
  const people = usePeople(vehicleId)
  useFailureAlert(people !== null && fetch.status === 'failed')

  const addUser = () => push(screen('ShareVehicleAddUserScreen', {vehicleId}))
  useTopBarButtonPress(ADD, addUser)

  return (
    <ServerData
      name="the list of users"
      fetch={fetch}
      data={people}
      empty={<NobodyYet onAddUser={addUser} />}
    >
      {known => (
        <Page>
          <TableView>
            {known.map(({id, page, ...person}) => (
              <PersonRow key={id} {...person} onPress={() => push(page)} />
            ))}
          </TableView>
        </Page>
      )}
    </ServerData>
  )
}
ShareVehicleScreen.navigationOptions = {
  topBar: {
    title: {text: 'Sharing With'},
    leftButtons: [cancelButton('ShareVehicleCloseButton', 'Close')],
    rightButtons: [{id: ADD, icon: 'plus', accessibilityLabel: 'Add User'}],
  },
}

/** Invited people come last. Null while they are unknown. */
function usePeople(vehicleId: string) {
  const isKnown = useSelector(
    ({vehicleSharing}: RootState) => vehicleSharing.data?.[vehicleId] !== undefined,
  )
  const users = useSelector((state: RootState) =>
    getShareVehicleUsersListByVehicleId(state, {vehicleId}),
  )
  const invitations = useSelector((state: RootState) =>
    getShareVehicleInvitationsListByVehicleId(state, {vehicleId}),
  )
  if (!isKnown) return null
  return [
    ...users.map(({_id: userId, email, role}) => ({
      id: userId,
      email,
      role,
      page: screen('ShareVehicleUserScreen', {vehicleId, userId}),
    })),
    ...invitations.map(({_id: invitationId, invitationEmailTo, role}) => ({
      id: invitationId,
      email: invitationEmailTo,
      role,
      isPending: true,
      page: screen('ShareVehicleInviteScreen', {vehicleId, invitationId}),
    })),
  ]
}

/** Reports a failure while a list is shown. Without a list, the screen shows the failure itself. */
function useFailureAlert(hasListFailed: boolean) {
  useEffect(() => {
    if (hasListFailed) showAlert('Oops', 'Unable to fetch shared users')
  }, [hasListFailed])
}

interface PersonRowProps {
  email: string
  role: VehicleRole | undefined
  isPending?: boolean
  onPress: () => void
}

function PersonRow({email, isPending = false, onPress, role}: PersonRowProps) {
  const theme = useTheme()
  return (
    <TableViewCellWithDisclosureIndicator onPress={onPress}>
      <View style={styles.row}>
        <View style={styles.person}>
          <LabelText numberOfLines={1}>{email}</LabelText>
          <Text style={{color: theme['text/body-2']}}>{formatRole(role)}</Text>
        </View>
        {isPending && <Text>PENDING</Text>}
      </View>
    </TableViewCellWithDisclosureIndicator>
  )
}

const NobodyYet = ({onAddUser}: {onAddUser: () => void}) => (
  <View style={styles.empty}>
    <Text style={styles.explanation}>
      This vehicle is currently not being shared with anyone. Start sharing by adding a user.
    </Text>
    <Button onPress={onAddUser}>Add User</Button>
  </View>
)

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 10},
  person: {flex: 1, gap: 4},
  empty: {
    flex: 1,
    justifyContent: 'center',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 400,
    gap: 20,
    paddingHorizontal: 30,
  },
  explanation: {textAlign: 'center', lineHeight: 20},
})
