/*
 * Fetches the sharing data of a vehicle, shows how many people it concerns and opens the sharing
 * screen as a modal with a stack of its own. The label comes from the store, so it follows changes
 * made elsewhere, such as on that screen.
 */
import {StyleSheet} from 'react-native'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {useFetch} from '@/components/ServerData/useFetch'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fetchSharedUsers} from '@/state/vehicleSharing/actions'
import {
  getShareVehicleInvitationsListByVehicleId,
  getShareVehicleUsersListByVehicleId,
} from '@/state/vehicleSharing/selectors'
import {useTheme} from '@/themes/useTheme'

/** Shows the number of users and invitations, and opens their list. */
export function ShareVehicleButton({vehicleId}: {vehicleId: string}) {
  const theme = useTheme()
  const {status} = useFetch(fetchSharedUsers, [vehicleId])
  // Tells whether the store has an entry for this vehicle. The spinner needs it to be missing, so
  // a later fetch refreshes the number without showing a spinner again.
  const isKnown = useSelector(({vehicleSharing}: RootState) => vehicleSharing.data?.[vehicleId])
  // Adds users and open invitations: two users and one invitation give 'Sharing With 3'. The
  // selector returns the sum instead of the lists, and a number compares equal as long as the
  // total stays the same.
  const count = useSelector(
    (state: RootState) =>
      getShareVehicleUsersListByVehicleId(state, {vehicleId}).length +
      getShareVehicleInvitationsListByVehicleId(state, {vehicleId}).length,
  )
  // Shared by the icon, the label and the spinner.
  const color = theme['button/secondary-text']
  return (
    <BorderlessButton
      onPress={() =>
        void ThrottleNavigation.showModal({
          stack: {id: 'ShareVehicleStack', children: [screen('ShareVehicleScreen', {vehicleId})]},
        })
      }
      style={[styles.button, {borderColor: theme['button/secondary']}]}
    >
      <Icon name="share" size={18} color={color} />
      <Text style={{color}}>{count === 0 ? 'Share Vehicle' : `Sharing With ${count}`}</Text>
      {!isKnown && status === 'loading' && <ActivityIndicator size="small" color={color} />}
    </BorderlessButton>
  )
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 20,
    paddingVertical: 10,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 5,
  },
})
