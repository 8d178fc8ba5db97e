import {isKnownPosition} from '@/components/Map/boundingCorners'
import {useSharedState} from '@/components/Motion/useSharedState'

import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useMapTrip} from '../selection'
import {useIsMarkerGliding} from './useIsMarkerGliding'

/** What tells where the vehicle is. Beside the line of a trip in progress it is that trip: a vehicle that
 * reports seldom would else stand away from the end of its own line. */
export function useVehicleStatsSource(): 'vehicle' | 'trip' {
  const trip = useMapTrip()
  const {isLastInAnimatedStack} = useVehicleSwitcherCardsBottomSheetContext()
  const isBesideCards = useSharedState(isLastInAnimatedStack)
  const isGliding = useIsMarkerGliding()
  const isTold = trip?.inProgress === true && isKnownPosition(trip.summary?.vehicleCoordinate)
  return isTold && !isGliding && !isBesideCards ? 'trip' : 'vehicle'
}
