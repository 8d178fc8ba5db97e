import {useCallback} from 'react'
import {useStore} from 'react-redux'

import {updateProps} from './globalNavigationProps/actions'
import {useGlobalNavigationAppInstanceIdContext} from './globalNavigationProps/appInstanceId'
import {selectAppInstanceId, selectProps} from './globalNavigationProps/selectors'
import type {RootState} from './rootReducer'
import {setSelectedVehicleId} from './selectedVehicleId/actions'
import {selectRememberedVehicleId} from './selectedVehicleId/selectors'
import type {AppStore} from './store'

type MapSelection =
  /** Another vehicle is selected without a trip. */
  | {vehicleId: string | undefined}
  | {tripId: string}
  /** Deselects the trip. In `isUnselectedTripMode`, no trip is selected automatically either. */
  | {tripId: null; isUnselectedTripMode: boolean}

/** The selected vehicle on the live map of a navigation tree. */
export function selectMapVehicleId(state: RootState, appInstanceId = selectAppInstanceId(state)) {
  const vehicleId = selectProps(state, appInstanceId, 'VehiclesScreen')?.vehicleId
  return typeof vehicleId === 'string' ? vehicleId : null
}

/** Selects a vehicle or a trip on the live map. The trips sheet shows the same trip, and the next start begins
 * with the same vehicle. */
export function selectOnMap(
  {dispatch, getState}: AppStore,
  selection: MapSelection,
  appInstanceId = selectAppInstanceId(getState()),
) {
  const state = getState()
  if (appInstanceId === null) return
  if ('tripId' in selection) {
    for (const id of ['VehiclesScreen', 'TripsBottomSheet'] as const) {
      // A closed sheet has no inputs.
      if (!selectProps(state, appInstanceId, id)) continue
      dispatch(updateProps(appInstanceId, id, {isUnselectedTripMode: false, ...selection}))
    }
    return
  }
  const {vehicleId = null} = selection
  if (vehicleId !== selectMapVehicleId(state, appInstanceId)) {
    const noTrip = {tripId: undefined, isUnselectedTripMode: undefined}
    dispatch(updateProps(appInstanceId, 'VehiclesScreen', {...selection, ...noTrip}))
  }
  // The map of a tree that is being replaced may still settle on one of its vehicles.
  const isCurrentTree = appInstanceId === selectAppInstanceId(state)
  if (isCurrentTree && vehicleId !== selectRememberedVehicleId(state)) {
    dispatch(setSelectedVehicleId(vehicleId))
  }
}

/** Returns `selectOnMap` for the enclosing navigation tree. */
export function useSelectOnMap() {
  const store = useStore<RootState>()
  const appInstanceId = useGlobalNavigationAppInstanceIdContext()
  return useCallback(
    (selection: MapSelection) => selectOnMap(store, selection, appInstanceId),
    [appInstanceId, store],
  )
}
