import {useDerivedValue} from 'react-native-reanimated'

import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'

import {useBoundAndSnap} from '../camera/useBoundAndSnap'
import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import type {BoundTarget} from './boundTargets'

/** Returns the functions that make the camera follow something. The cards are lowered for all vehicles, and
 * raised for a single one. */
export function useFollow(): Record<BoundTarget, () => void> {
  const {boundToTrip, boundToVehicle, boundToVehicles} = useVehiclesMapViewContext()
  const sheet = useVehicleSwitcherCardsBottomSheetContext()
  const {isOnTop, snapPoints, snapToIndex} = sheet
  const areSheetsBesideMap = useAvailableLayoutColumns() === 2
  return {
    trip: boundToTrip,
    vehicles: useBoundAndSnap({
      bound: boundToVehicles,
      snap: () => snapToIndex(0),
      sheet,
      animatedShouldOnlyBound: useDerivedValue(() => areSheetsBesideMap),
    }),
    vehicle: useBoundAndSnap({
      bound: boundToVehicle,
      snap: () => snapToIndex(snapPoints.get().length - 1),
      sheet,
      animatedShouldOnlyBound: useDerivedValue(() => areSheetsBesideMap || !isOnTop.get()),
    }),
  }
}
