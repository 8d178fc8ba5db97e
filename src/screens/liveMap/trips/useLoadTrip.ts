import {useEffect, useRef, useState} from 'react'
import {useDispatch} from 'react-redux'

import {showAlert} from '@/platform/dialogs/dialogs'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {useOnServiceReachable} from '@/state/apiHealth/useOnServiceReachable'
import type {ErrorEntry} from '@/state/requests/createSlice'
import {hasRecordGone, isWorthRetrying} from '@/state/requests/errorPayload'
import {useLatestRun} from '@/state/requests/useLatestRun'
import {useSelectOnMap} from '@/state/selectOnMap'
import {
  dissociateTripSummary,
  FETCH_TRIP_AND_SUMMARY,
  FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS,
  fetchTripAndSummary,
  fetchTripAndSummaryAndBandsAndDriveAlerts,
} from '@/state/trips/actions'
import type {Trip} from '@/state/trips/trip'
import {fetchVehicle} from '@/state/vehicles/actions'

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
  useIsTripParticular,
  useTripRequest,
} from './useTripRequest'

export const TRIP_GONE = 'This trip no longer exists.'

/** Why a trip could not be loaded. A deleted one never can. */
export type TripFailure = 'deleted' | 'notLoaded'

const ownRequests = [FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS, FETCH_TRIP_AND_SUMMARY]

type ShownSheet = Pick<TripSheet, 'name' | 'isOnTop'>

/** Loads the trip that a sheet needs, and selects it if none is selected. A trip in progress waits for its
 * vehicle, which determines the end of the line. */
export function useLoadTrip(sheet: ShownSheet) {
  const vehicleId = useSheetVehicleId()
  const {toDrawnTrip, toPlainTrip} = useTripRequest(sheet.name)
  const askForDrawnTrip = useLatestCallback((end?: string) =>
    fetchTripAndSummaryAndBandsAndDriveAlerts(toDrawnTrip(end)),
  )
  const askForPlainTrip = useLatestCallback(() => fetchTripAndSummary(toPlainTrip()))
  const keepOrSelect = useLatestCallback(useKeepOrSelectTrip())

  const abortRequests = useAbortRequests(sheet.name)
  const isUnselectedTripMode = useIsUnselectedTripMode()
  const isInProgress = useIsTripInProgress()
  const {run, stop} = useLatestRun()
  const [error, setError] = useState<ErrorEntry>()

  const load = (waitsForVehicle = isInProgress) => {
    abortRequests(ownRequests)
    if (!vehicleId) return
    run(async request => {
      const asked = request(fetchVehicle({vehicleId}))
      const vehicle = waitsForVehicle ? await asked : undefined
      if (vehicle?.kind === 'error') return setError(vehicle.error)
      if (vehicle && vehicle.kind !== 'success') return
      const end = vehicle?.success.data && findSummaryEnd(vehicle.success.data)

      const drawn = await request(askForDrawnTrip(end))
      if (drawn.kind !== 'success' && drawn.kind !== 'error') return
      const trip = drawn.kind === 'success' && drawn.success.data.trip.data
      if (trip) {
        receive(trip)
        // The trip was not expected to be in progress, so its line runs ahead of the marker.
        if (trip.inProgress && !waitsForVehicle) load(true)
        return
      }

      const plain = await request(askForPlainTrip())
      if (plain.kind === 'success') receive(plain.success.data)
      else if (plain.kind === 'error') setError(plain.error)
    })
  }
  const {failure, forgetFailure} = useFailure(sheet, {
    error,
    forget: () => setError(undefined),
    retry: load,
  })
  const receive = (trip: Trip) => {
    setError(undefined)
    forgetFailure()
    keepOrSelect(trip)
  }
  const giveUp = useLatestCallback(() => {
    abortRequests(ownRequests)
    forgetFailure()
    stop()
  })
  // The user has closed the trip or changed the vehicle, so earlier requests must not select anything.
  useEffect(() => giveUp(), [giveUp, isUnselectedTripMode, vehicleId])
  const loadAnew = () => {
    forgetFailure()
    load()
  }
  useOnTripDue(sheet, loadAnew)
  return {failure, retry: loadAnew}
}

interface Failure {
  error: ErrorEntry | undefined
  forget: () => void
  retry: () => void
}

/** Repeats a failed request when it may succeed. The user gets only one alert. */
function useFailure(sheet: ShownSheet, {error, forget, retry}: Failure) {
  const isInUse = useIsSheetInUse(sheet)
  const hasList = sheet.name === 'TripsBottomSheet'
  const months = useTripMonths()
  const isToBeRetried = useRef(false)
  const shouldRetryLater = useRef(false)
  const [failure, setFailure] = useState<TripFailure | null>(null)
  const isParticular = useIsTripParticular()
  useOnServiceReachable(() => {
    if (isInUse && shouldRetryLater.current) retry()
    shouldRetryLater.current = false
  })
  const answerFailure = useLatestCallback(() => {
    if (!error) return
    // While the months are missing too, the list shows the failure. The trip may come together with them.
    if (isInUse && !months && hasList) {
      isToBeRetried.current = true
      return
    }
    const mayComeNow = isToBeRetried.current
    isToBeRetried.current = false
    forget()
    // A vehicle that was never driven has no trip, which is no failure.
    if (!isInUse || months?.length === 0) return
    if (mayComeNow) return retry()
    shouldRetryLater.current = isWorthRetrying(error)
    const isDeleted = isParticular && hasRecordGone(error)
    if (!failure) showAlert('Oops', isDeleted ? TRIP_GONE : 'We were unable to load your trip.')
    setFailure(isDeleted ? 'deleted' : 'notLoaded')
  })
  useEffect(() => answerFailure(), [answerFailure, error, isInUse, months])
  return {
    failure,
    forgetFailure() {
      setFailure(null)
      shouldRetryLater.current = false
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

/** A trip that arrives after another one was selected is not shown. */
function useKeepOrSelectTrip() {
  const dispatch = useDispatch()
  const selectOnMap = useSelectOnMap()
  const selectedTripId = useSheetTripId()
  return ({vehicleId, id: tripId}: Trip) => {
    if (!selectedTripId) selectOnMap({tripId})
    else if (selectedTripId !== tripId) dispatch(dissociateTripSummary(vehicleId, tripId))
  }
}
