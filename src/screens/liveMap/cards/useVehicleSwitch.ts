/*
 * Translates the index of a card into a vehicle id and writes that id into the props of the root
 * component, where the rest of the screen finds its selection. Then it requests what this change
 * does not bring by itself: positions if the same vehicle is chosen again, and the health of its
 * device.
 */
import {useCallback} from 'react'
import {useStore} from 'react-redux'

import {DEFAULT_COMPONENT_ID} from '@/navigation/rootLayout'
import {fetchDeviceHealth} from '@/state/deviceHealth/actions'
import {useGlobalNavigationAppInstanceIdContext} from '@/state/globalNavigationProps/appInstanceId'
import {selectProps} from '@/state/globalNavigationProps/selectors'
import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'
import type {RootState} from '@/state/rootReducer'
import {bulkFetchVehicles} from '@/state/vehicles/actions'
import {getSortedVehicleIdsList, getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {vehiclesAround} from './vehiclesAround'

/** Selects the vehicle of a card for the whole screen. */
export function useVehicleSwitch() {
  const {dispatch, getState} = useStore<RootState>()
  const appInstanceId = useGlobalNavigationAppInstanceIdContext()
  const {updateProps} = useGlobalNavigationPropsActions()

  return useCallback(
    (index: number) => {
      const state = getState()
      const vehicleIds = getSortedVehicleIdsList(state)
      // An index past the end means the last vehicle, so 5 becomes 2 in a list of three. In an
      // empty list the index becomes -1 and the id undefined.
      const vehicleId = vehicleIds[Math.min(index, vehicleIds.length - 1)]
      // Taken from the state as it was before the update below, so it is still the old selection.
      const before = selectProps(state, appInstanceId, DEFAULT_COMPONENT_ID)?.vehicleId
      updateProps(DEFAULT_COMPONENT_ID, {vehicleId})
      // The props are updated even without a vehicle, which clears the selection, but there is
      // nothing to fetch.
      if (vehicleId === undefined) return

      // The screen fetches a vehicle that was not selected before, and its neighbours, by itself.
      if (vehicleId === before) dispatch(bulkFetchVehicles(vehiclesAround(vehicleIds, vehicleId)))
      const imei = getVehicleByVehicleId(state, {vehicleId})?.imei
      if (imei) dispatch(fetchDeviceHealth({imei}))
    },
    [appInstanceId, dispatch, getState, updateProps],
  )
}
