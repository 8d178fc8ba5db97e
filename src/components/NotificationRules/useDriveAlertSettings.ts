import {useFetch} from '@/components/ServerData/useFetch'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {fetchDriveAlertsSettings} from '@/state/driveAlerts/actions'
import {getDriveAlertSettings} from '@/state/driveAlerts/selectors'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

/** The user's notification rules for a vehicle, fetched each time the enclosing screen comes to the front. */
export function useDriveAlertSettings({vehicleId}: {vehicleId: string}) {
  const userId = useSelector(getAuthorizedUserId)
  const settings = useSelector((state: RootState) => getDriveAlertSettings(state, {vehicleId}))
  const fetch = useFetch(fetchDriveAlertsSettings, [{vehicleId, userId}], {isMissing: !settings})
  return {settings, fetch}
}
