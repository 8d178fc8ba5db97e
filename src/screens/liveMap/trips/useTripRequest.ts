import {getAuthorizedUserId} from '@/state/authorization/selectors'
import type {PreferredRouteOption} from '@/state/map/actions'
import {confirmedSlice} from '@/state/requests/pendingChanges'
import type {RootState} from '@/state/rootReducer'
import {selectTripFromDays} from '@/state/tripDays/selectors'
import {
  FETCH_TRIP_AND_SUMMARY,
  FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS,
} from '@/state/trips/actions'
import {selectTripByVehicleIdAndTripId} from '@/state/trips/selectors'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {useSheetTripId, useSheetVehicleId} from '../selection'
import {identifyRequest} from './sheetRequests'
import {useLinkedTime} from './tripsSheetProps'

/** The request for a sheet's trip: the selected one, else the linked one, else the latest one. */
export function useTripRequest(sheetName: string) {
  const vehicleId = useSheetVehicleId()
  const tripId = useSheetTripId()
  const time = useLinkedTime()
  const userId = useSelector(getAuthorizedUserId)
  const colouring = useColouring()
  const trip = {vehicleId: vehicleId ?? '', _id: tripId, containsTime: tripId ? undefined : time}
  return {
    /** Without an end date, the line reaches to the latest report. */
    toDrawnTrip: (filterEndDate?: string) => ({
      ...trip,
      ...(colouring === 'speedLimit' ? {speedlimit: true} : {bands: true}),
      userId,
      filterEndDate,
      requestTaskIdentifier: identifyRequest(
        sheetName,
        FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS,
      ),
    }),
    toPlainTrip: () => ({
      ...trip,
      requestTaskIdentifier: identifyRequest(sheetName, FETCH_TRIP_AND_SUMMARY),
    }),
  }
}

/** Whether one trip is requested, and not just the latest. */
export function useIsTripParticular() {
  const tripId = useSheetTripId()
  return Boolean(useLinkedTime() ?? tripId)
}

/** Whether the requested trip is in progress, as far as the phone knows. */
export function useIsTripInProgress() {
  const vehicleId = useSheetVehicleId()
  const tripId = useSheetTripId()
  const time = useLinkedTime()
  return useSelector((state: RootState) => {
    // Without an id and a time, the latest trip is requested.
    if (!tripId) return !time && getVehicleByVehicleId(state, {vehicleId})?.isRunning === true
    const trip = selectTripByVehicleIdAndTripId(state, {vehicleId, tripId})
    if (trip) return trip.inProgress
    const listed = selectTripFromDays(state, {vehicleId, tripId})
    return listed !== undefined && !listed.end
  })
}

/** What the colours of the trip's line show. Speed limits are only known once the trip has ended. */
export function useColouring(): PreferredRouteOption {
  const preferred = useSelector(({map}: RootState) => map.preferredRouteOption)
  return useIsTripInProgress() ? 'bands' : preferred
}

/** The vehicle's speed bands or its threshold for exceeded limits, as the service has them. A new record means
 * that they were changed. */
export function useColourSettings() {
  const vehicleId = useSheetVehicleId() ?? ''
  const colouring = useColouring()
  return useSelector(({driveAlerts, speedBands}: RootState) =>
    colouring === 'bands'
      ? confirmedSlice(speedBands).data?.[vehicleId]?.bands
      : confirmedSlice(driveAlerts).data?.[vehicleId]?.speedLimits?.threshold,
  )
}
