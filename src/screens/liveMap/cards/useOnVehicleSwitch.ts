import {useCallback} from 'react'
import {useStore} from 'react-redux'

import {fetchDeviceHealth} from '@/state/deviceHealth/actions'
import type {RootState} from '@/state/rootReducer'
import {useSelectOnMap} from '@/state/selectOnMap'
import {getSortedVehicleIdsList, getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {useFetchOnSettling} from '../vehicleFetches'

/** Returns the function that selects the vehicle of a card. */
export function useOnVehicleSwitch() {
  const {dispatch, getState} = useStore<RootState>()
  const fetchOnSettling = useFetchOnSettling()
  const selectOnMap = useSelectOnMap()

  return useCallback(
    (index: number) => {
      const state = getState()
      const vehicleIds = getSortedVehicleIdsList(state)
      const vehicleId = vehicleIds[Math.min(index, vehicleIds.length - 1)]
      if (vehicleId) fetchOnSettling(vehicleId)
      selectOnMap({vehicleId})
      const imei = getVehicleByVehicleId(state, {vehicleId})?.imei
      if (imei) dispatch(fetchDeviceHealth({imei}))
    },
    [dispatch, fetchOnSettling, getState, selectOnMap],
  )
}
