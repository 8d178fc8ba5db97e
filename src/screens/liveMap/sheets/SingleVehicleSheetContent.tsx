/*
 * Fills the single vehicle sheet with the card of its vehicle. While the sheet is in use, the map
 * follows the vehicle, and the vehicle and the health of its device are fetched. The card sits in
 * the same kind of strip as the others, with a position of its own.
 */
import {useEffect} from 'react'
import {View} from 'react-native'
import {useDerivedValue, useSharedValue} from 'react-native-reanimated'

import {fetchDeviceHealth} from '@/state/deviceHealth/actions'
import {useFetchWhile} from '@/state/requests/useFetchWhile'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fetchVehicle} from '@/state/vehicles/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {CardStrip} from '../cards/CardStrip'
import {VehicleCard} from '../cards/VehicleCard/VehicleCard'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {useSheetVehicleId} from '../selection'
import {useSingleVehicleBottomSheetContext} from './singleVehicleSheet'
import {useIsSheetInUse} from './useIsSheetInUse'

export function SingleVehicleSheetContent() {
  const vehicleId = useSheetVehicleId()
  const imei = useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.imei)
  const isInUse = useIsSheetInUse(useSingleVehicleBottomSheetContext())
  const {follow} = useVehiclesMapViewContext()
  // Runs again each time the sheet comes into use, so the map returns to the vehicle after it has
  // followed something else.
  useEffect(() => {
    if (isInUse) follow('vehicle')
  }, [follow, isInUse])
  const vehicle = vehicleId ? {vehicleId, reverseGeocodeAddress: true} : null
  useFetchWhile(isInUse, fetchVehicle, vehicle && [vehicle])
  // The imei comes from the vehicle in the store, so there are no arguments for this request until
  // that vehicle is loaded and has one.
  useFetchWhile(isInUse, fetchDeviceHealth, imei ? [{imei}] : null)
  return vehicleId && <StripOfOne vehicleId={vehicleId} />
}

/** Looks and moves like the strip of the other cards, with an empty place beyond the card. */
function StripOfOne({vehicleId}: {vehicleId: string}) {
  const {snapInterval} = useVehicleSwitcherCardsContext()
  const animatedPosition = useSharedValue(0)
  // The index of the nearest place. With an interval of 300, a position of 140 gives 0, the card,
  // and 160 gives 1, the empty place.
  const animatedIndex = useDerivedValue(() => Math.round(animatedPosition.get() / snapInterval))
  return (
    <CardStrip
      sheet={useSingleVehicleBottomSheetContext()}
      animatedIndex={animatedIndex}
      animatedPosition={animatedPosition}
    >
      <VehicleCard vehicleId={vehicleId} />
      <View />
    </CardStrip>
  )
}
