import {isKnownPosition} from '@/components/Map/boundingCorners'
import {useSharedState} from '@/components/Motion/useSharedState'

import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useMapTrip} from '../selection'
import {useIsMarkerGliding} from './useIsMarkerGliding'

/** Where the marker's position comes from. While a trip in progress is shown, it comes from the trip: a vehicle
 * that reports rarely would otherwise stand beside the end of its own line. */
export function useVehicleStatsSource(): 'vehicle' | 'trip' {
  const trip = useMapTrip()
  const {isOnTop} = useVehicleSwitcherCardsBottomSheetContext()
  const isBesideCards = useSharedState(isOnTop)
  const isGliding = useIsMarkerGliding()
  const isTold = trip?.inProgress === true && isKnownPosition(trip.summary?.vehicleCoordinate)
  return isTold && !isGliding && !isBesideCards ? 'trip' : 'vehicle'
}
