import {useEffect, useRef} from 'react'
import {useStore} from 'react-redux'

import {selectIsSessionSettled} from '@/state/authorization/selectors'
import type {RootState} from '@/state/rootReducer'
import {bulkFetchVehicles} from '@/state/vehicles/actions'
import {getSortedVehiclesList} from '@/state/vehicles/selectors'

/** Nobody listens to the vehicles while another screen lies over the map. One that drives will report again, but not one
 * that has parked meanwhile: it would seem to drive until the user comes near its card. */
export function useFetchOfMissedStops(isListening: boolean) {
  const {dispatch, getState} = useStore<RootState>()
  const hasListened = useRef(false)
  useEffect(() => {
    if (!isListening) return
    const state = getState()
    const running = getSortedVehiclesList(state).filter(({isRunning}) => isRunning)
    // Who comes from another application has the session looked at, which tells of all vehicles.
    if (hasListened.current && running.length > 0 && selectIsSessionSettled(state)) {
      dispatch(
        bulkFetchVehicles(
          running.map(({id: vehicleId}) => ({vehicleId})),
          // Otherwise it and the fetch of what is around the current card would end each other.
          {requestTaskIdentifier: 'liveMap/MISSED_STOPS'},
        ),
      )
    }
    hasListened.current = true
  }, [dispatch, getState, isListening])
}
