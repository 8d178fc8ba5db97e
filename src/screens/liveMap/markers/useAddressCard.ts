import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'

import {useMapTripId} from '../selection'
import {useVehicleStatsSource} from './useVehicleStatsSource'

/** Returns the function that opens the address card of the vehicle on the map. */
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
