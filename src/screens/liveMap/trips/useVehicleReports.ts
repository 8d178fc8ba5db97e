import {useMemo} from 'react'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {useRealtimeUpdates} from '@/state/realtime/useRealtimeUpdates'

/** Calls back with each live message about the vehicle. Without an id, it listens to nothing. */
export function useVehicleReports(vehicleId: string | null | undefined, onReport: () => void) {
  const subscription = useMemo(
    () => (vehicleId ? {exchange: 'vehicles', topic: `vehicles.${vehicleId}.updated`} : null),
    [vehicleId],
  )
  useRealtimeUpdates(subscription, useLatestCallback(onReport))
}
