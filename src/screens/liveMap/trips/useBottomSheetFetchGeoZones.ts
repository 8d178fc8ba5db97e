import {useEffect, useRef} from 'react'

import {useSharedState} from '@/components/Motion/useSharedState'
import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {appState} from '@/platform/appState/appState'
import {fetchGeoZones} from '@/state/geoZones/actions'
import {useAsyncActionDispatcher} from '@/state/requests/useAsyncActionDispatcher'

import {useSheetTripId, useSheetVehicleId} from '../selection'
import {useVehicleReports} from './useVehicleReports'

/** Refreshes the vehicle's geo-zones, which the map draws, when a sheet of trips comes to the front, when
 * another trip is selected, and with each report of the vehicle. */
export function useBottomSheetFetchGeoZones({context}: {context: BottomSheet}) {
  const now = {
    vehicleId: useSheetVehicleId(),
    tripId: useSheetTripId(),
    isFocused: useSharedState(context.isFocused),
  }
  const {vehicleId, tripId, isFocused} = now
  const [{isLoading}, [fetch]] = useAsyncActionDispatcher('geoZones', fetchGeoZones)
  const refresh = () => {
    if (vehicleId && appState.current() === 'active') fetch({vehicleId})
  }

  const shown = useRef<typeof now>(undefined)
  useEffect(() => {
    const before = shown.current
    shown.current = now
    const isNewInFront = isFocused && !(before?.isFocused && before.vehicleId === vehicleId)
    if (isNewInFront || (before?.tripId && before.tripId !== tripId)) refresh()
  }, [vehicleId, tripId, isFocused])

  useVehicleReports(isFocused ? vehicleId : null, () => {
    if (!isLoading) refresh()
  })
}
