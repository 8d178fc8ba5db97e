import {useCallback, useEffect, useRef} from 'react'
import {useSelector, useStore} from 'react-redux'

import {useFetch} from '@/components/ServerData/useFetch'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {selectIsSessionSettled} from '@/state/authorization/selectors'
import {useGlobalNavigationAppInstanceIdContext} from '@/state/globalNavigationProps/appInstanceId'
import {isUnauthorized} from '@/state/requests/batch'
import {isUnanswered} from '@/state/requests/errorPayload'
import type {RootState} from '@/state/rootReducer'
import {selectMapVehicleId} from '@/state/selectOnMap'
import {useEveryChange} from '@/state/useEveryChange'
import {bulkFetchVehicles} from '@/state/vehicles/actions'
import {
  getSortedVehicleIdsList,
  getSortedVehiclesList,
  getVehicleByVehicleId,
} from '@/state/vehicles/selectors'

import {useMapVehicleId} from './selection'

// Every reason for which the live map fetches vehicles, each a function. Live messages tell what happens while the map
// is in sight, and `state/vehicleRoles/sagas` fetches a vehicle that the user has gained.

/** How many: the vehicle that is shown and two on each side of it, to be there before the user swipes to them. Only its
 * own address is looked up. */
function vehiclesAround(sortedVehicleIds: readonly string[], vehicleId: string) {
  const place = sortedVehicleIds.indexOf(vehicleId)
  return [-1, -2, 0, 1, 2].flatMap(distance => {
    const neighbourId = sortedVehicleIds[place + distance]
    return neighbourId === undefined
      ? []
      : [{vehicleId: neighbourId, reverseGeocodeAddress: distance === 0}]
  })
}

/** The user has come to another vehicle, to the map, or back to the application. */
export function useVehicleBulkProximityFetch() {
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
    // An expired session has an alert of its own, and a lost connection is shown by the bar at the bottom.
    if (!error || isUnanswered(error) || isUnauthorized(error) || isTold.current) return
    // Only one alert, even if the user swipes on.
    isTold.current = true
    showAlert(
      'Uh Oh',
      'We are unable to fetch your vehicle. If this problem persists please contact support.',
    )
  }, [error])
  return fetch
}

/** The user has closed the sheets that lay over the cards, perhaps for long. */
export function useFetchOnReturnToCards(areCardsInFront: boolean) {
  const fetchAround = useFetchAround()
  const vehicleId = useMapVehicleId()
  useOnReturn(areCardsInFront, () => fetchAround(vehicleId))
}

/** The user has moved the cards, and let them go back to the same vehicle. Call it before selecting the vehicle of the
 * card. */
export function useFetchOnSettling() {
  const {getState} = useStore<RootState>()
  const appInstanceId = useGlobalNavigationAppInstanceIdContext()
  const fetchAround = useFetchAround()
  return useCallback(
    (vehicleId: string) => {
      if (vehicleId === selectMapVehicleId(getState(), appInstanceId)) fetchAround(vehicleId)
    },
    [appInstanceId, fetchAround, getState],
  )
}

/** The vehicle of the current card has parked: no message tells the address. */
export function useFetchOnParking(getCurrentVehicleId: () => string | undefined) {
  const fetchAround = useFetchAround()
  useEveryChange(
    state => getVehicleByVehicleId(state, {vehicleId: getCurrentVehicleId()}),
    (vehicle, before) => {
      if (vehicle?.id === before?.id && before?.isRunning && !vehicle?.isRunning)
        fetchAround(before.id)
    },
  )
}

/** Another screen has lain over the map, and nobody has listened to the vehicles. One that drives will report again,
 * but not one that has parked meanwhile: it would seem to drive until the user comes near its card. */
export function useFetchOfMissedStops(isListening: boolean) {
  const {dispatch, getState} = useStore<RootState>()
  useOnReturn(isListening, () => {
    const state = getState()
    const running = getSortedVehiclesList(state).filter(({isRunning}) => isRunning)
    if (running.length === 0 || !selectIsSessionSettled(state)) return
    dispatch(
      bulkFetchVehicles(
        running.map(({id: vehicleId}) => ({vehicleId})),
        // Otherwise it and the fetch of what is around the current card would end each other.
        {requestTaskIdentifier: 'liveMap/MISSED_STOPS'},
      ),
    )
  })
}

/** While the session is looked at nothing is fetched: all that is on show comes after it anyway. */
function useFetchAround() {
  const {dispatch, getState} = useStore<RootState>()
  return useCallback(
    (vehicleId: string | undefined) => {
      const state = getState()
      if (!vehicleId || !selectIsSessionSettled(state)) return
      dispatch(bulkFetchVehicles(vehiclesAround(getSortedVehicleIdsList(state), vehicleId)))
    },
    [dispatch, getState],
  )
}

/** Not the first time: then everything has come just now. */
function useOnReturn(isThere: boolean, act: () => void) {
  const hasBeenThere = useRef(false)
  const arrive = useLatestCallback(() => {
    if (hasBeenThere.current) act()
    hasBeenThere.current = true
  })
  useEffect(() => {
    if (isThere) arrive()
  }, [arrive, isThere])
}
