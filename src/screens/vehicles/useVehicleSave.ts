import {useRef} from 'react'

import type {Action} from '@/state/requests/actions'
import {useRequest} from '@/state/requests/useRequest'
import {fetchVehicle} from '@/state/vehicles/actions'

interface VehicleSaveReactions {
  /** The service has everything, and was asked what it makes of the vehicle now. */
  onSuccess: () => void
  /** All requests are answered, and not all have succeeded. */
  onError: () => void
  /** Called for each that has arrived, whatever becomes of the other. */
  onArrive?: (request: Action) => void
}

/** Saves changes of a vehicle that take one or two requests, which are sent side by side. */
export function useVehicleSave(
  vehicleId: string,
  {onArrive, onError, onSuccess}: VehicleSaveReactions,
) {
  const awaited = useRef(0)
  const hasFailed = useRef(false)
  const fetching = useRequest({onSuccess, onError: onSuccess, onAbort: onSuccess})

  const finish = () => {
    if (awaited.current > 0) return
    if (hasFailed.current) onError()
    else fetching.send(fetchVehicle({vehicleId}))
  }
  const reactions = {
    onSuccess({action}: {action: Action}) {
      awaited.current -= 1
      onArrive?.(action)
      finish()
    },
    onError() {
      awaited.current -= 1
      hasFailed.current = true
      finish()
    },
  }
  const first = useRequest(reactions)
  const second = useRequest(reactions)

  /** Null stands for what need not be sent. */
  return (request: Action | null, another: Action | null) => {
    awaited.current = [request, another].filter(Boolean).length
    hasFailed.current = false
    if (request) first.send(request)
    if (another) second.send(another)
    finish()
  }
}
