import {useFetch} from '@/components/ServerData/useFetch'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {fetchDriveAlertsSettings} from '@/state/driveAlerts/actions'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'

/** The user's notification rules for all his vehicles; null until they are known. Other screens load those of a single
 * vehicle, which say nothing of the others. */
export function useAllRules() {
  const userId = useSelector(getAuthorizedUserId)
  const vehicleIds = useSelector(getSortedVehicleIdsList)
  const known = useSelector(({driveAlerts}: RootState) => driveAlerts.data)
  const fetch = useFetch(fetchDriveAlertsSettings, [{userId}])
  // A vehicle may have none.
  const areAllKnown =
    fetch.status === 'answered' || vehicleIds.every(vehicleId => known?.[vehicleId])
  return {rules: areAllKnown ? known : null, fetch}
}
