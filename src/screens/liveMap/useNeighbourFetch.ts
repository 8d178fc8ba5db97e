import {useEffect, useRef} from 'react'
import {useSelector} from 'react-redux'

import {useFetch} from '@/components/ServerData/useFetch'
import {showAlert} from '@/platform/dialogs/dialogs'
import {isUnauthorized} from '@/state/requests/batch'
import {isUnanswered} from '@/state/requests/errorPayload'
import {bulkFetchVehicles} from '@/state/vehicles/actions'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'

import {vehiclesAround} from './cards/vehiclesAround'
import {useMapVehicleId} from './selection'

/** Fetches the selected vehicle together with those that the user can reach next. */
export function useNeighbourFetch() {
  const vehicleId = useMapVehicleId()
  const sortedVehicleIds = useSelector(getSortedVehicleIdsList)
  const vehicles = vehicleId ? vehiclesAround(sortedVehicleIds, vehicleId) : []
  const fetch = useFetch(bulkFetchVehicles, vehicles.length > 0 ? [vehicles] : null)

  const error = fetch.status === 'failed' ? fetch.error : undefined
  const hasAnswer = fetch.status === 'answered'
  const isTold = useRef(false)
  useEffect(() => {
    if (hasAnswer) isTold.current = false
  }, [hasAnswer])
  useEffect(() => {
    // An expired session is told by an alert of its own, and a lost connection by the bar at the bottom.
    if (!error || isUnanswered(error) || isUnauthorized(error) || isTold.current) return
    // Not again with each card that the user swipes to.
    isTold.current = true
    showAlert(
      'Uh Oh',
      'We are unable to fetch your vehicle. If this problem persists please contact support.',
    )
  }, [error])
  return fetch
}
