import {useSelector} from 'react-redux'

import {useSharedState} from '@/components/Motion/useSharedState'
import type {RootState} from '@/state/rootReducer'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION} from '@/state/vehicles/vehicle'

import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {isKnownPosition} from '../map/boundingCorners'
import {useMapTrip, useMapVehicleId} from '../selection'

/** What tells where the vehicle is. Beside the line of a trip in progress it is that trip: a vehicle that
 * reports seldom would else stand away from the end of its own line. */
export function useVehicleStatsSource(): 'vehicle' | 'trip' {
  const vehicleId = useMapVehicleId()
  const trip = useMapTrip()
  const {isLastInAnimatedStack} = useVehicleSwitcherCardsBottomSheetContext()
  const isBesideCards = useSharedState(isLastInAnimatedStack)
  const isGliding = useSelector(
    (state: RootState) =>
      getVehicleByVehicleId(state, {vehicleId})?.realTimeDataIntervalMs ===
      REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION,
  )
  const isTold = trip?.inProgress === true && isKnownPosition(trip.summary?.vehicleCoordinate)
  return isTold && !isGliding && !isBesideCards ? 'trip' : 'vehicle'
}
