/*
 * Turns the index of a card into a vehicle, requests its data, selects it and asks for the health
 * of its device. The store is read at the moment of the call, so the returned function does not
 * change with each report.
 */
import {useCallback} from 'react'
import {useStore} from 'react-redux'

import {fetchDeviceHealth} from '@/state/deviceHealth/actions'
import type {RootState} from '@/state/rootReducer'
import {getSortedVehicleIdsList, getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {useSelectVehicle} from '../sheets/useSelectVehicle'
import {useFetchOnSettling} from '../vehicleFetches'

/** Returns the function that selects the vehicle of a card. */
export function useOnVehicleSwitch() {
  const {dispatch, getState} = useStore<RootState>()
  const fetchOnSettling = useFetchOnSettling()
  const selectVehicle = useSelectVehicle()

  return useCallback(
    (index: number) => {
      const state = getState()
      const vehicleIds = getSortedVehicleIdsList(state)
      // The list may be shorter than the index suggests: index 4 of three vehicles gives the last
      // one, at 2. An empty list gives undefined.
      const vehicleId = vehicleIds[Math.min(index, vehicleIds.length - 1)]
      if (vehicleId) fetchOnSettling(vehicleId)
      selectVehicle(vehicleId)
      const imei = getVehicleByVehicleId(state, {vehicleId})?.imei
      if (imei) dispatch(fetchDeviceHealth({imei}))
    },
    [dispatch, fetchOnSettling, getState, selectVehicle],
  )
}
