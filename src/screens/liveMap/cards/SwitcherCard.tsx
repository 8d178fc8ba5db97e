/*
 * Places one vehicle's card in the strip and ties three animated styles to two movements. The
 * position of the strip drives the status bar and, in the two-column layout, the whole card; the
 * height of the sheet drives the opacity of the card's content. VehicleCard receives the first and
 * last of these styles, while the wrapper here takes the other.
 */
import {memo} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {Extrapolation, interpolate, useAnimatedStyle} from 'react-native-reanimated'

import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'

import {COMMUNICATION_STATUS_BUTTON_HEIGHT} from '../heights'
import {useVehicleSwitcherCardsBottomSheetContext} from './cardsSheet'
import {VehicleCard} from './VehicleCard/VehicleCard'
import {useVehicleSwitcherCardsContext} from './VehicleSwitcherCardsContext'

/** Moves the status bar behind the card. */
const STATUS_WAY = 2.5 * COMMUNICATION_STATUS_BUTTON_HEIGHT

interface SwitcherCardProps {
  vehicleId: string
  index: number
}

/** A card of the strip, which moves with it. */
export const SwitcherCard = memo(function SwitcherCard({vehicleId, index}: SwitcherCardProps) {
  const {animatedPosition, snapInterval} = useVehicleSwitcherCardsContext()
  const {animatedSnapPosition, snapPoints} = useVehicleSwitcherCardsBottomSheetContext()
  const isAlone = useAvailableLayoutColumns() === 2

  const statusStyle = useAnimatedStyle(() => {
    // The distance from the current position in cards, without direction. At 0.25 the bar is a
    // quarter of STATUS_WAY lower and has a scale of 0.9.
    const cardsAway = Math.abs(animatedPosition.get() / snapInterval - index)
    return {
      transform: [
        {translateY: Math.min(cardsAway, 1) * STATUS_WAY},
        {scale: interpolate(cardsAway, [0, 0.5], [1, 0.8], Extrapolation.CLAMP)},
      ],
    }
  })
  const contentStyle = useAnimatedStyle(() => {
    // Only the first two snap points matter. The defaults keep the input range valid while the
    // list is still empty.
    const [collapsed = 0, full = 1] = snapPoints.get()
    return {
      opacity: interpolate(
        animatedSnapPosition.get(),
        [collapsed, full],
        [0, 1],
        Extrapolation.CLAMP,
      ),
    }
  })
  /** Beside the map there is room for one card, so the others are hidden. An empty style would keep them hidden
   * once the window is narrow. */
  const columnStyle = useAnimatedStyle(() => {
    const cardsAway = isAlone ? animatedPosition.get() / snapInterval - index : 0
    // Doubled, so that a card is gone once it is half a card away and two neighbours are not seen
    // together. At 0.25 cards half is 0.5: the card is 5 to the left, 50 lower, at half size and
    // turned by -36 degrees. The sign makes cards leave to opposite sides.
    const half = Math.max(-1, Math.min(1, 2 * cardsAway))
    const away = Math.abs(half)
    return {
      transform: [
        {translateX: -10 * half},
        {translateY: 100 * away},
        {scale: 1 - away},
        {rotate: `${-72 * half}deg`},
      ],
    }
  })

  return (
    <Animated.View pointerEvents="box-none" style={[styles.card, columnStyle]}>
      <VehicleCard
        vehicleId={vehicleId}
        animatedCommunicationStatusButtonStyle={statusStyle}
        animatedBodyAndFooterContentStyle={contentStyle}
      />
    </Animated.View>
  )
})

const styles = StyleSheet.create({
  card: {height: '100%', justifyContent: 'flex-end'},
})
