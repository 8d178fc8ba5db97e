import {StyleSheet, type ViewProps} from 'react-native'
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
} from 'react-native-reanimated'

import {useSharedState} from '@/components/Motion/useSharedState'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {outOfReach} from '@/platform/accessibility/outOfReach'

import type {SwitcherVehicle} from '../cards/switcherVehicles'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {type LeadingSheet, useFollowedSheet} from '../sheets/leadingSheet'

interface FadingViewProps extends ViewProps {
  animatedOpacity: Pick<SharedValue<number>, 'get'>
}

/** Controls over the map. Invisible ones cannot be pressed, and the map beside them always can. */
export function FadingView({animatedOpacity, style, ...props}: FadingViewProps) {
  const isSeen = useSharedState(useDerivedValue(() => animatedOpacity.get() > 0))
  const fade = useAnimatedStyle(() => ({opacity: animatedOpacity.get()}))
  return (
    <Animated.View
      {...props}
      {...(!isSeen && outOfReach)}
      style={[styles.letThrough, style, fade, !isSeen && styles.pressedThrough]}
    />
  )
}

/** Fades out its children while the strip moves to a vehicle without a position on the map. */
export function WithVehiclePosition(props: ViewProps) {
  const {animatedPosition, animatedSortedVehiclesList, snapInterval} =
    useVehicleSwitcherCardsContext()
  const isOneColumn = useAvailableLayoutColumns() === 1
  const opacity = useDerivedValue(() =>
    visiblePartAt(
      animatedPosition.get() / snapInterval,
      animatedSortedVehiclesList.get(),
      isOneColumn,
    ),
  )
  return <FadingView {...props} animatedOpacity={opacity} />
}

/** The visibility of the current vehicle on the map. The cards for a new device cover the map, unless there is
 * room beside it. */
export function visiblePartAt(
  cardPosition: number,
  vehicles: readonly Pick<SwitcherVehicle, 'hasPosition' | 'deviceIsProvisioning'>[],
  isCoveredByNewDevices: boolean,
) {
  'worklet'
  const partOf = (index: number) => {
    const vehicle = vehicles[index]
    const isCovered = isCoveredByNewDevices && vehicle?.deviceIsProvisioning
    return vehicle?.hasPosition && !isCovered ? 1 : 0
  }
  const position = Math.max(0, Math.min(vehicles.length - 1, cardPosition))
  const left = Math.floor(position)
  const from = partOf(left)
  return from + (partOf(left + 1) - from) * (position - left)
}

/** The opacity of what a fully open trips sheet covers. */
export const useOpacityBelowTrips = () => useFollowedSheet(opacityBelow)

export function opacityBelow({
  isOfTrips,
  position,
  snapPoints: [, middle = 0],
}: Pick<LeadingSheet, 'isOfTrips' | 'position' | 'snapPoints'>) {
  'worklet'
  if (!isOfTrips) return 1
  return interpolate(position, [middle, middle + 50], [1, 0], Extrapolation.CLAMP)
}

const styles = StyleSheet.create({
  letThrough: {pointerEvents: 'box-none'},
  // Android also sends touches to views with opacity 0.
  pressedThrough: {pointerEvents: 'none'},
})
