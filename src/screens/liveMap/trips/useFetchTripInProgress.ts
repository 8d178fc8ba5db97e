import {useAnimatedReaction} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {useDispatch} from 'react-redux'

import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {useLatestRun} from '@/state/requests/useLatestRun'
import type {RootState} from '@/state/rootReducer'
import {
  dissociateTripSummary,
  fetchTripAndSummaryAndBandsAndDriveAlerts,
} from '@/state/trips/actions'
import type {Trip} from '@/state/trips/trip'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {REALTIME_OBD_UPDATE_INTERVAL_MS_15_SECOND_CONFIGURATION} from '@/state/vehicles/vehicle'

import {
  ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS,
  type ActiveMarkerMovementDescriptor,
} from '../map/activeMarkerMovement'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {useSheetTrip, useSheetVehicleId} from '../selection'
import {useIsSheetInUse} from '../sheets/useIsSheetInUse'
import {findSummaryEndOfMove} from './summaryEnd'
import {useIsUnselectedTripMode} from './tripsSheetProps'
import {useTripRequest} from './useTripRequest'
import {useVehicleReports} from './useVehicleReports'

const {REGULAR_UPDATE_15_SECONDS_CONFIG} = ACTIVE_MARKER_MOVEMENT_DESCRIPTOR_REASONS

/** Fetches the selected trip again with each report while it is in progress. For a vehicle that reports every
 * 15 seconds this happens with the message, otherwise when the marker moves, which determines the end of the
 * line. */
export function useFetchTripInProgress(sheet: BottomSheet) {
  const vehicleId = useSheetVehicleId()
  const trip = useSheetTrip()
  const isUnselectedTripMode = useIsUnselectedTripMode()
  const isInUse = useIsSheetInUse(sheet)
  const isFollowing = isInUse && trip?.inProgress === true && !isUnselectedTripMode

  const dispatch = useDispatch()
  const {toDrawnTrip} = useTripRequest(sheet.name)
  const {run} = useLatestRun()
  const forgetUnlessShown = useLatestCallback(({vehicleId: ofVehicle, id}: Trip) => {
    if (trip && id !== trip.id) dispatch(dissociateTripSummary(ofVehicle, id))
  })
  const fetchDrawnTrip = (end?: string) =>
    run(async request => {
      const drawn = await request(fetchTripAndSummaryAndBandsAndDriveAlerts(toDrawnTrip(end)))
      const trip = drawn.kind === 'success' && drawn.success.data.trip.data
      if (trip) forgetUnlessShown(trip)
    })

  const reportsEvery15Seconds = useSelector(
    (state: RootState) =>
      getVehicleByVehicleId(state, {vehicleId})?.realTimeDataIntervalMs ===
      REALTIME_OBD_UPDATE_INTERVAL_MS_15_SECOND_CONFIGURATION,
  )
  useVehicleReports(isFollowing && reportsEvery15Seconds ? vehicleId : null, () => fetchDrawnTrip())

  const {animatedActiveMarkerMovementDescriptor} = useVehiclesMapViewContext()
  const onMove = useLatestCallback((move: ActiveMarkerMovementDescriptor) => {
    if (!isFollowing || move.reason === REGULAR_UPDATE_15_SECONDS_CONFIG) return
    fetchDrawnTrip(findSummaryEndOfMove(move))
  })
  useAnimatedReaction(
    () => animatedActiveMarkerMovementDescriptor.get(),
    (move, before) => {
      if (before && move !== before) scheduleOnRN(onMove, move)
    },
  )
}
