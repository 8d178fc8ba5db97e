import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'

import {useMapTripId} from '../selection'
import {useVehicleStatsSource} from './useVehicleStatsSource'

/** Gives the function that tells where the vehicle is which the map follows. */
export function useAddressCard() {
  const tripId = useMapTripId()
  const isTripSource = useVehicleStatsSource() === 'trip'
  return (vehicleId: string) =>
    ThrottleNavigation.showOverlay(
      isTripSource
        ? screen('TripVehicleCoordinateAddressBottomCardSheetOverlay', {vehicleId, tripId})
        : screen('VehicleAddressBottomCardSheetOverlay', {vehicleId}),
    )
}
