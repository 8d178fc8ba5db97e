import {useEffect, useRef} from 'react'

import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {fetchGeoZones} from '@/state/geoZones/actions'
import {useFetchWhile} from '@/state/requests/useFetchWhile'

import {useSheetTripId, useSheetVehicleId} from '../selection'
import {useIsSheetInUse} from '../sheets/useIsSheetInUse'
import {useVehicleReports} from './useVehicleReports'

/** Fetches the vehicle's geo-zones for the map when a trips sheet becomes the top one, when another trip is
 * selected, and with each report of the vehicle. */
export function useBottomSheetFetchGeoZones({context}: {context: BottomSheet}) {
  const vehicleId = useSheetVehicleId()
  const tripId = useSheetTripId()
  const isInUse = useIsSheetInUse(context)
  const {refresh} = useFetchWhile(isInUse, fetchGeoZones, vehicleId ? [{vehicleId}] : null)
  useVehicleReports(isInUse ? vehicleId : null, refresh)

  const previousTripId = useRef(tripId)
  useEffect(() => {
    if (previousTripId.current && previousTripId.current !== tripId) refresh()
    previousTripId.current = tripId
  }, [refresh, tripId])
}
