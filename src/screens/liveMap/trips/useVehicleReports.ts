import {useMemo} from 'react'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {useRealtimeUpdates} from '@/state/realtime/useRealtimeUpdates'

/** Calls back whenever the service tells something new of the vehicle. Without one it listens to none. */
export function useVehicleReports(vehicleId: string | null | undefined, onReport: () => void) {
  const subscription = useMemo(
    () => (vehicleId ? {exchange: 'vehicles', topic: `vehicles.${vehicleId}.updated`} : null),
    [vehicleId],
  )
  useRealtimeUpdates(subscription, useLatestCallback(onReport))
}
