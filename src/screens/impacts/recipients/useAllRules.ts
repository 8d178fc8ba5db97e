/*
 * Fetches the notification rules of the authorized user and returns them as stored, together with
 * the fetch, whose status lets callers tell rules still loading from failed ones.
 */
import {useSelector} from 'react-redux'

import {useFetch} from '@/components/ServerData/useFetch'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {fetchDriveAlertsSettings} from '@/state/driveAlerts/actions'
import type {RootState} from '@/state/rootReducer'

/** The user's notification rules for all his vehicles. */
export function useAllRules() {
  const userId = useSelector(getAuthorizedUserId)
  const rules = useSelector(({driveAlerts}: RootState) => driveAlerts.data)
  const fetch = useFetch(fetchDriveAlertsSettings, [{userId}])
  return {rules, fetch}
}
