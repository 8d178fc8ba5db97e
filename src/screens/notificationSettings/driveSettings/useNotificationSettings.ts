import {shallowEqual} from 'react-redux'

import {useDriveAlertSettings} from '@/components/NotificationRules/useDriveAlertSettings'
import {useFetch} from '@/components/ServerData/useFetch'
import {fetchCurfews} from '@/state/curfews/actions'
import type {Fence} from '@/state/fences/fence'
import {fetchGeoZones} from '@/state/geoZones/actions'
import type {Fetch} from '@/state/requests/useFetchWhile'
import type {RootState} from '@/state/rootReducer'
import {fetchSpeedBands} from '@/state/speedBands/actions'
import {useSelector} from '@/state/useSelector'

import type {FencesSummary, NotificationSettings} from './notificationRows'

/** The notification settings of a vehicle, or the state of their loading. */
export function useNotificationSettings(
  vehicleId: string,
): {settings: NotificationSettings} | {settings: null; fetch: Pick<Fetch, 'status' | 'retry'>} {
  const {settings: rules, fetch: rulesFetch} = useDriveAlertSettings({vehicleId})
  const curfewsFetch = useFetch(fetchCurfews, [{vehicleId}])
  const geoZonesFetch = useFetch(fetchGeoZones, [{vehicleId}])
  const speedBandsFetch = useFetch(fetchSpeedBands, [{vehicleId}])
  const curfews = useSelector(
    (state: RootState) => summarize(state.curfews.data?.[vehicleId]),
    shallowEqual,
  )
  const geoZones = useSelector(
    (state: RootState) => summarize(state.geoZones.data?.[vehicleId]),
    shallowEqual,
  )
  const hasSpeedBands = useSelector((state: RootState) => {
    const record = state.speedBands.data?.[vehicleId]
    return record && record.bands.length > 0
  })
  if (rules && curfews && geoZones && hasSpeedBands !== undefined)
    return {settings: {rules, curfews, geoZones, hasSpeedBands}}

  const parts = [
    [rules, rulesFetch],
    [curfews, curfewsFetch],
    [geoZones, geoZonesFetch],
    [hasSpeedBands, speedBandsFetch],
  ] as const
  const missing = parts.flatMap(([part, fetch]) => (part === undefined ? [fetch] : []))
  return {
    settings: null,
    fetch: {
      status: missing.some(({status}) => status === 'loading') ? 'loading' : 'answered',
      retry() {
        for (const fetch of missing) fetch.retry()
      },
    },
  }
}

const summarize = (
  fences: Readonly<Record<string, Fence>> | undefined,
): FencesSummary | undefined => {
  const list = fences && Object.values(fences)
  return list && {count: list.length, isAnyActive: list.some(({isActive}) => isActive)}
}
