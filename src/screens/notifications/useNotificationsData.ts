import {useDriveAlertSettings} from '@/components/NotificationRules/useDriveAlertSettings'
import {useFetch} from '@/components/ServerData/useFetch'
import {
  BULK_FETCH_ALERTS_FOR_ALERTS_SCREEN,
  bulkFetchAlertsForAlertsScreen,
} from '@/state/alerts/actions'
import {fetchCurfews} from '@/state/curfews/actions'
import {fetchGeoZones} from '@/state/geoZones/actions'
import type {Fetch} from '@/state/requests/useFetchWhile'
import {useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {FETCH_UNVIEWED_MESSAGES_COUNT, fetchUnviewedMessagesCount} from '@/state/vehicles/actions'

/** Fetches the notifications and everything else that the tabs show. */
export function useNotificationsData(vehicleId: string) {
  const ofVehicle: [{vehicleId: string}] = [{vehicleId}]
  const notifications = useFetch(bulkFetchAlertsForAlertsScreen, ofVehicle)
  const counts = useFetch(fetchUnviewedMessagesCount, ofVehicle)
  // An empty Drive tab looks different when no notifications are switched on.
  const rules = useDriveAlertSettings({vehicleId}).fetch
  const geoZones = useFetch(fetchGeoZones, ofVehicle)
  const curfews = useFetch(fetchCurfews, ofVehicle)

  const isUnderWay = useSelector(
    (state: RootState) =>
      state.alerts.loading.some(({type}) => type === BULK_FETCH_ALERTS_FOR_ALERTS_SCREEN) ||
      state.vehicles.loading.some(({type}) => type === FETCH_UNVIEWED_MESSAGES_COUNT),
  )
  const {send, isSending} = useRequest()

  return {
    notifications,
    drive: combine([notifications, rules, geoZones, curfews]),
    /** Whether the lists and the numbers on the tabs match. */
    isUpToDate: !isUnderWay && [notifications, counts].every(({status}) => status === 'answered'),
    isRefreshing: isSending,
    refresh() {
      send(bulkFetchAlertsForAlertsScreen({vehicleId}))
      counts.refresh()
    },
  }
}

/** Combines several fetches of a view: answered when all are, failed when one has failed. */
function combine(fetches: readonly [Fetch, ...Fetch[]]): Fetch {
  const failed = fetches.filter(({status}) => status === 'failed' || status === 'expired')
  const [decisive = fetches[0]] = [...failed, ...fetches.filter(({status}) => status === 'loading')]
  return {...decisive, retry: () => failed.forEach(({retry}) => retry())}
}
