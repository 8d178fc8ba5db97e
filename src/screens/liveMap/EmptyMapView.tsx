import {BlurView} from 'expo-blur'
import {StyleSheet} from 'react-native'
import Animated, {useAnimatedStyle} from 'react-native-reanimated'

import {isIOS} from '@/platform/device/operatingSystem'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {BlurredMapView} from './BlurredMapView'
import type {SwitcherVehicle} from './cards/switcherVehicles'
import {useVehicleSwitcherCardsContext} from './cards/VehicleSwitcherCardsContext'
import {useMapTripId, useMapVehicleId} from './selection'

/** Covers the map while the vehicle of the current card has no position. */
export function EmptyMapView() {
  const {animatedPosition, animatedSortedVehiclesList, snapInterval} =
    useVehicleSwitcherCardsContext()
  const vehicleId = useMapVehicleId()
  const hasPosition = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.coordinate !== undefined,
  )
  const hasTrip = useMapTripId() !== undefined
  const fade = useAnimatedStyle(() => ({
    opacity: hasTrip
      ? 0
      : coverOpacity(animatedPosition.get() / snapInterval, animatedSortedVehiclesList.get()),
  }))
  return (
    <Animated.View
      style={[
        StyleSheet.absoluteFill,
        {pointerEvents: hasTrip || hasPosition ? 'none' : 'auto'},
        fade,
      ]}
    >
      {cover}
    </Animated.View>
  )
}

const cover = isIOS() ? (
  <BlurView tint="dark" intensity={100} style={StyleSheet.absoluteFill} />
) : (
  <BlurredMapView style={StyleSheet.absoluteFill} />
)

/** Between a vehicle with a position and one without, the map is fully covered from half the way on. */
export function coverOpacity(
  cardPosition: number,
  vehicles: readonly Pick<SwitcherVehicle, 'hasPosition'>[],
) {
  'worklet'
  const position = Math.max(0, Math.min(vehicles.length - 1, cardPosition))
  const left = Math.floor(position)
  const opacityAt = (index: number) => (vehicles[index]?.hasPosition === false ? 1 : 0)
  const [from, to] = [opacityAt(left), opacityAt(left + 1)]
  const halfWay = Math.max(from, to)
  const progress = 2 * (position - left)
  return progress < 1
    ? from + (halfWay - from) * progress
    : halfWay + (to - halfWay) * (progress - 1)
}
