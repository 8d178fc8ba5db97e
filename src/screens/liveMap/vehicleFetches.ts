import {useCallback, useEffect, useRef} from 'react'
import {useStore} from 'react-redux'

import {useFetch} from '@/components/ServerData/useFetch'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {selectIsSessionSettled} from '@/state/authorization/selectors'
import {useGlobalNavigationAppInstanceIdContext} from '@/state/globalNavigationProps/appInstanceId'
import {isUnanswered} from '@/state/requests/errorPayload'
import type {RootState} from '@/state/rootReducer'
import {selectMapVehicleId} from '@/state/selectOnMap'
import {useEveryChange} from '@/state/useEveryChange'
import {useSelector} from '@/state/useSelector'
import {bulkFetchVehicles} from '@/state/vehicles/actions'
import {
  getSortedVehicleIdsList,
  getSortedVehiclesList,
  getVehicleByVehicleId,
} from '@/state/vehicles/selectors'

import {useMapVehicleId} from './selection'

// All reasons for which the live map fetches vehicles, one function for each. While the map is visible, live
// messages report the rest, and `state/vehicleRoles/sagas` fetches vehicles that the user has gained.

/** The vehicle and two on each side of it, which are loaded before the user swipes to them. Only the vehicle's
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

/** When the user selects another vehicle, comes to the map, or comes back to the application. */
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
    // A lost connection is shown by the bar at the bottom.
    if (!error || isUnanswered(error) || isTold.current) return
    // Only one alert, even if the user swipes on.
    isTold.current = true
    showAlert(
      'Uh Oh',
      'We are unable to fetch your vehicle. If this problem persists please contact support.',
    )
  }, [error])
  return fetch
}

/** When the user has closed the sheets over the cards, which may have been open for a long time. */
export function useFetchOnReturnToCards(areCardsInFront: boolean) {
  const fetchAround = useFetchAround()
  const vehicleId = useMapVehicleId()
  useOnReturn(areCardsInFront, () => fetchAround(vehicleId))
}

/** When the user has moved the cards and returned to the same vehicle. Call it before selecting the vehicle of
 * the card. */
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

/** When the vehicle of the current card has parked, because no message contains its address. */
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

/** When another screen has covered the map, which then receives no live messages. Driving vehicles report
 * again, but one that has parked meanwhile would seem to drive until the user comes near its card. */
export function useFetchOfMissedStops(isListening: boolean) {
  const {dispatch, getState} = useStore<RootState>()
  useOnReturn(isListening, () => {
    const state = getState()
    const running = getSortedVehiclesList(state).filter(({isRunning}) => isRunning)
    if (running.length === 0 || !selectIsSessionSettled(state)) return
    dispatch(
      bulkFetchVehicles(
        running.map(({id: vehicleId}) => ({vehicleId})),
        // Otherwise this fetch and the one around the current card would cancel each other.
        {requestTaskIdentifier: 'liveMap/MISSED_STOPS'},
      ),
    )
  })
}

/** Nothing is fetched while the authorization is renewed, because everything is fetched afterwards anyway. */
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

/** Not for the first time, when everything has just been loaded. */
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
