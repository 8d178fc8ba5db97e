import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'

import type {CameraTarget} from '../camera/nextCamera'
import {useFollowWithCards} from '../camera/useFollowWithCards'
import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'

/** Returns the functions that make the camera follow something. The cards are lowered for all vehicles, and
 * raised for a single one. */
export function useFollow(): Record<CameraTarget, () => void> {
  const {follow} = useVehiclesMapViewContext()
  const {isOnTop, snapPoints} = useVehicleSwitcherCardsBottomSheetContext()
  const areSheetsBesideMap = useAvailableLayoutColumns() === 2
  const followWithCards = useFollowWithCards()
  return {
    trip: () => follow('trip'),
    vehicles: () => followWithCards('vehicles', areSheetsBesideMap ? null : 0),
    vehicle() {
      const areCardsRaised = !areSheetsBesideMap && isOnTop.get()
      followWithCards('vehicle', areCardsRaised ? snapPoints.get().length - 1 : null)
    },
  }
}
