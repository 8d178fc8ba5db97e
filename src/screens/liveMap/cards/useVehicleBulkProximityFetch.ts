/*
 * Wraps the bulk request so that callers pass the sorted ids and one vehicle, and get back the
 * state of the request together with a stable function.
 */
import {useCallback} from 'react'

import {useAsyncActionDispatcher} from '@/state/requests/useAsyncActionDispatcher'
import {bulkFetchVehicles} from '@/state/vehicles/actions'

import {vehiclesAround} from './vehiclesAround'

/** Fetches a vehicle together with those that the user can reach next. */
export function useVehicleBulkProximityFetch() {
  const [state, [dispatch]] = useAsyncActionDispatcher('vehicles', bulkFetchVehicles)
  const fetchAround = useCallback(
    (sortedVehicleIds: readonly string[], vehicleId: string | undefined) => {
      const vehicles = vehicleId ? vehiclesAround(sortedVehicleIds, vehicleId) : []
      // Without a vehicle the list is empty, and no request is sent.
      if (vehicles.length > 0) dispatch(vehicles)
    },
    [dispatch],
  )
  return [state, fetchAround] as const
}
