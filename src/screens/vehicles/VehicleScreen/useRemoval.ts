/*
 * Runs the removal of a vehicle from the question to the closing of the page. The caller gets
 * confirm, which only asks; the request goes out once the user presses the destructive button. The
 * selection moves to another vehicle before the request is sent and comes back if it fails.
 * Ownership decides the dialog, the action and the error message, so these three must stay in
 * step.
 */
import {useState} from 'react'
import {useStore} from 'react-redux'

import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import {useClose} from '@/navigation/commands/useClose'
import {transitionBottomSheetToSamePointForNewlySelectedVehicle} from '@/navigation/vehicleSwitcher/newlySelectedVehicle'
import {showAlert} from '@/platform/dialogs/dialogs'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'
import {selectAddresses} from '@/state/runtimeConfig/selectors'
import {unlinkVehicle} from '@/state/vehicleSharing/actions'
import {deleteVehicle} from '@/state/vehicles/actions'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'

/** Deletes the vehicle if the user owns it, or removes it from his account if it was shared. The page closes
 * afterwards. */
export function useRemoval(vehicleId: string, isOwner: boolean) {
  // The store is read at the moment of use and not through a subscription, so the callbacks see
  // the current list of vehicles and not the one from the last render.
  const {getState} = useStore<RootState>()
  // True from the user's consent until the request fails or is dropped. Success does not reset it,
  // as the page closes then.
  const [isLeaving, setIsLeaving] = useState(false)
  const {send} = useRequest({
    onSuccess: useClose(),
    // Undoes what remove did ahead of the request: the vehicle still exists, so it is selected
    // again before the alert appears.
    onError(responseError) {
      setIsLeaving(false)
      showOnMap(vehicleId)
      const message = isOwner
        ? 'Unable to delete the Vehicle. Please try again.'
        : 'Unable to unlink Vehicle. Please try again.'
      showConditionalVehicleErrorAlert({responseError, message})
    },
    onDropped: () => setIsLeaving(false),
  })

  // The index must come from the same sorted list as the id. If the removed vehicle was the only
  // one, shownId is undefined and the index is -1.
  const showOnMap = (shownId: string | undefined) => {
    const index = getSortedVehicleIdsList(getState()).findIndex(id => id === shownId)
    transitionBottomSheetToSamePointForNewlySelectedVehicle({vehicleId: shownId, index})
  }
  function remove() {
    setIsLeaving(true)
    // Selects another vehicle first: the map would otherwise report that the selected one is gone.
    showOnMap(getSortedVehicleIdsList(getState()).find(id => id !== vehicleId))
    send(
      isOwner
        ? deleteVehicle(vehicleId)
        : unlinkVehicle(vehicleId, getAuthorizedUserId(getState()) ?? ''),
    )
  }

  // Nothing changes if the user backs out, since remove hangs on the destructive button alone.
  function confirm() {
    if (isOwner) {
      showAlert('Delete Vehicle', explainDeletion(selectAddresses(getState()).MY_QUORVEL_URL), [
        {text: 'Keep', style: 'cancel'},
        {text: 'Delete', style: 'destructive', onPress: remove},
      ])
    } else {
      showAlert('Unlink Vehicle', 'This will unlink this vehicle from your account.', [
        {text: 'Cancel', style: 'cancel'},
        {text: 'Unlink', style: 'destructive', onPress: remove},
      ])
    }
  }
  return {confirm, isLeaving}
}

/**
 * The scheme is cut from the address for reading, and without an address the sentence says "on our
 * website". The blank lines between the parts make them paragraphs in the alert.
 */
const explainDeletion = (website: string) =>
  [
    'This action will permanently delete this vehicle and remove access to historical data.',
    'The device will remain active and can be installed on a different vehicle.',
    `To de-activate the device and cancel the data subscription, log in to your account ${website ? `at ${website.replace(/^https?:\/\//, '')}` : 'on our website'}.`,
    'Most users who need to cancel the data subscription donʼt delete the vehicle so they can access historical data.',
  ].join('\n\n')
