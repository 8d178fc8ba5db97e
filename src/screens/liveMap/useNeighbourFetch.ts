import {useEffect} from 'react'
import {useSelector} from 'react-redux'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {useApplicationState} from '@/platform/appState/useApplicationState'
import {showAlert} from '@/platform/dialogs/dialogs'
import {selectIsSessionSettled} from '@/state/authorization/selectors'
import {isUnauthorized} from '@/state/requests/batch'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'

import {useVehicleBulkProximityFetch} from './cards/useVehicleBulkProximityFetch'
import {useMapVehicleId} from './selection'

/** Fetches the selected vehicle and its neighbours whenever what is known of them may be old. */
export function useNeighbourFetch() {
  const [{error}, fetchAround] = useVehicleBulkProximityFetch()
  const vehicleId = useMapVehicleId()
  const sortedVehicleIds = useSelector(getSortedVehicleIdsList)
  const isSessionSettled = useSelector(selectIsSessionSettled)
  const isActive = useApplicationState() === 'active'
  const mayFetch = useIsScreenFocused() && isActive && isSessionSettled

  useEffect(() => {
    if (mayFetch) fetchAround(sortedVehicleIds, vehicleId)
  }, [fetchAround, mayFetch, sortedVehicleIds, vehicleId])

  useEffect(() => {
    // An expired session is told by an alert of its own.
    if (!error || isUnauthorized(error)) return
    showAlert(
      'Uh Oh',
      'We are unable to fetch your vehicle. If this problem persists please contact support.',
    )
  }, [error])
}
