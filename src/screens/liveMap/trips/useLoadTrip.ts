import {useEffect, useRef, useState} from 'react'
import {useDispatch} from 'react-redux'

import {showAlert} from '@/platform/dialogs/dialogs'
import {useSignOfLife} from '@/state/apiHealth/useSignOfLife'
import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'
import type {BatchResponseItem} from '@/state/requests/actions'
import {defaultValidateStatus} from '@/state/requests/batch'
import type {ErrorEntry, SuccessEntry} from '@/state/requests/createSlice'
import {mayPass} from '@/state/requests/errorPayload'
import {useAsyncActionDispatcher} from '@/state/requests/useAsyncActionDispatcher'
import {useOutcome} from '@/state/requests/useOutcome'
import {
  dissociateTripSummary,
  FETCH_TRIP_AND_SUMMARY,
  FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS,
  fetchTripAndSummary,
  fetchTripAndSummaryAndBandsAndDriveAlerts,
} from '@/state/trips/actions'
import type {Trip} from '@/state/trips/trip'
import {fetchVehicle} from '@/state/vehicles/actions'
import type {VehicleDocument} from '@/state/vehicles/vehicleDocument'

import {useSheetTrip, useSheetTripId, useSheetVehicleId} from '../selection'
import {useIsSheetInUse} from '../sheets/useIsSheetInUse'
import {useAbortRequests} from './sheetRequests'
import {findSummaryEnd} from './summaryEnd'
import {isTripDue, type TripNeed} from './tripDue'
import type {TripSheet} from './tripSheets'
import {useIsUnselectedTripMode} from './tripsSheetProps'
import {useTripMonths} from './useTripMonths'
import {
  useColouring,
  useColourSettings,
  useIsTripInProgress,
  useTripRequest,
} from './useTripRequest'

const ownRequests = [FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS, FETCH_TRIP_AND_SUMMARY]

type ShownSheet = Pick<TripSheet, 'name' | 'isFocused'>

/** Loads the trip that a sheet needs, and selects it if none is. One in progress waits for its vehicle, which
 * tells where the trip's line ends. */
export function useLoadTrip(sheet: ShownSheet) {
  const vehicleId = useSheetVehicleId()
  const {toDrawnTrip, toPlainTrip} = useTripRequest(sheet.name)
  const [vehicle, [fetchLatestVehicle, forgetVehicle]] = useAsyncActionDispatcher(
    'vehicles',
    fetchVehicle,
  )
  const [drawn, [fetchDrawnTrip]] = useAsyncActionDispatcher(
    'trips',
    fetchTripAndSummaryAndBandsAndDriveAlerts,
  )
  const [plain, [fetchPlainTrip, forgetPlainTrip]] = useAsyncActionDispatcher(
    'trips',
    fetchTripAndSummary,
  )

  const abortRequests = useAbortRequests(sheet.name)
  const isUnselectedTripMode = useIsUnselectedTripMode()
  const isInProgress = useIsTripInProgress()
  const [isVehicleAwaited, setIsVehicleAwaited] = useState(false)
  const load = (waitsForVehicle = isInProgress) => {
    abortRequests(ownRequests)
    if (!vehicleId) return
    setIsVehicleAwaited(waitsForVehicle)
    fetchLatestVehicle({vehicleId})
    if (!waitsForVehicle) fetchDrawnTrip(toDrawnTrip())
  }
  const {forgetFailure, hasFailed} = useFailure(sheet, {
    error: (isVehicleAwaited ? vehicle.error : undefined) ?? plain.error,
    forget() {
      if (vehicle.error) forgetVehicle()
      if (plain.error) forgetPlainTrip()
    },
    retry: load,
  })
  useEffect(() => {
    // The user has put the trip away, or looks at another vehicle. What was asked for before must select
    // nothing any more.
    abortRequests(ownRequests)
    forgetFailure()
    if (vehicle.hasDispatched) forgetVehicle()
  }, [vehicleId, isUnselectedTripMode])
  const loadAnew = () => {
    forgetFailure()
    load()
  }
  useOnTripDue(sheet, loadAnew)

  const keepOrSelect = useKeepOrSelectTrip(sheet)
  useOutcome(vehicle, {
    onSuccess({data}: SuccessEntry<VehicleDocument>) {
      if (isVehicleAwaited) fetchDrawnTrip(toDrawnTrip(data && findSummaryEnd(data)))
    },
  })
  useOutcome(drawn, {
    onSuccess({data: [trip] = []}: SuccessEntry<BatchResponseItem<Trip>[]>) {
      if (!trip || !defaultValidateStatus(trip.statusCode))
        return void fetchPlainTrip(toPlainTrip())
      if (plain.error) forgetPlainTrip()
      keepOrSelect(trip.data)
      // Nobody knew, and the line runs ahead of the vehicle's marker.
      if (trip.data.inProgress && !isVehicleAwaited) load(true)
    },
    onError: () => void fetchPlainTrip(toPlainTrip()),
  })
  useOutcome(plain, {
    onSuccess({data}: SuccessEntry<Trip>) {
      if (data) keepOrSelect(data)
    },
  })
  return {hasFailed, retry: loadAnew}
}

interface Failure {
  error: ErrorEntry | undefined
  forget: () => void
  retry: () => void
}

/** Tries again when the trip may come. The user is told once, however often that is. */
function useFailure(sheet: ShownSheet, {error, forget, retry}: Failure) {
  const isInUse = useIsSheetInUse(sheet)
  const months = useTripMonths()
  const isToBeRetried = useRef(false)
  const mayPassLater = useRef(false)
  const [hasFailed, setHasFailed] = useState(false)
  useSignOfLife(() => {
    if (isInUse && mayPassLater.current) retry()
    mayPassLater.current = false
  })
  useEffect(() => {
    if (!error) return
    // As long as there are no months either, the list says so. With them the trip may come too.
    if (isInUse && !months) {
      isToBeRetried.current = true
      return
    }
    const mayComeNow = isToBeRetried.current
    isToBeRetried.current = false
    forget()
    // A vehicle that has never been driven has no trip to load, which is no failure.
    if (!isInUse || !months?.length) return
    if (mayComeNow) return retry()
    mayPassLater.current = mayPass(error)
    if (!hasFailed) showAlert('Oops', 'We were unable to load your trip.')
    setHasFailed(true)
  }, [error, isInUse, months])
  return {
    hasFailed,
    forgetFailure() {
      setHasFailed(false)
      mayPassLater.current = false
    },
  }
}

function useOnTripDue(sheet: ShownSheet, onDue: () => void) {
  const now: TripNeed = {
    isInUse: useIsSheetInUse(sheet),
    vehicleId: useSheetVehicleId(),
    tripId: useSheetTripId(),
    hasSummary: useSheetTrip()?.summary !== undefined,
    colouring: useColouring(),
    coloursBy: useColourSettings(),
    isUnselectedTripMode: useIsUnselectedTripMode(),
    hasNoTrips: useTripMonths()?.length === 0,
  }
  const before = useRef<TripNeed>(undefined)
  useEffect(() => {
    const isDue = isTripDue(before.current, now)
    before.current = now
    if (isDue) onDue()
  })
}

/** A trip that has come too late, when another one is selected already, is not drawn. */
function useKeepOrSelectTrip({name}: ShownSheet) {
  const dispatch = useDispatch()
  const {updateProps} = useGlobalNavigationPropsActions()
  const selectedTripId = useSheetTripId()
  return ({vehicleId, id: tripId}: Trip) => {
    if (!selectedTripId) {
      updateProps('VehiclesScreen', {tripId})
      updateProps(name, {tripId})
    } else if (selectedTripId !== tripId) dispatch(dissociateTripSummary(vehicleId, tripId))
  }
}
