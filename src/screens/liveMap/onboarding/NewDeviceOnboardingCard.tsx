import {StyleSheet} from 'react-native'
import Animated, {useAnimatedStyle, useDerivedValue} from 'react-native-reanimated'

import {ActivationGradient} from '@/components/Gradient/ActivationGradient'
import {outOfReach} from '@/components/Layout/outOfReach'
import {useSharedState} from '@/components/Motion/useSharedState'
import {AwaitedView} from '@/components/ServerData/AwaitedView'
import {BOTTOM_SHEET_BORDER_RADIUS} from '@/components/Sheet/borderRadius'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {useTheme} from '@/themes/useTheme'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {PAGINATION_DOTS_CONTAINER_HEIGHT} from '../heights'
import {useLaterParts} from '../later/useLaterParts'

interface NewDeviceOnboardingCardProps {
  vehicleId: string
  /** Of the vehicle's card in the strip. */
  index: number
}

/** Stands on the name of its vehicle and leaves with it, when the user swipes on to another one. */
export function NewDeviceOnboardingCard({index, vehicleId}: NewDeviceOnboardingCardProps) {
  const theme = useTheme()
  const {animatedCurrentIndex} = useVehicleSwitcherCardsContext()
  const animatedIsCurrent = useDerivedValue(() => animatedCurrentIndex.get() === index)
  const isCurrent = useSharedState(animatedIsCurrent)
  const {fetch, parts} = useLaterParts()
  const place = usePlace()
  return (
    <Animated.View
      {...(!isCurrent && outOfReach)}
      style={[
        styles.card,
        place,
        {backgroundColor: theme['surface/activation/bottom']},
        useDeparture(index),
      ]}
    >
      <ActivationGradient style={styles.gradient} />
      {parts ? (
        <parts.NewDeviceOnboardingCardSteps vehicleId={vehicleId} />
      ) : (
        <AwaitedView name="the next step" fetch={fetch} />
      )}
    </Animated.View>
  )
}

/** Between the top bar and the row with the vehicle's name. */
function usePlace() {
  const window = useWindowDimensions()
  const isOneColumn = useAvailableLayoutColumns() === 1
  const insets = useSafeAreaInsets()
  const {statusBarHeight, topBarHeight} = useNavigationConstants()
  const cards = useVehicleSwitcherCardsContext()
  const bottom =
    insets.bottom +
    (cards.paginationDotsVisible ? PAGINATION_DOTS_CONTAINER_HEIGHT : 0) +
    cards.cardBottomMargin +
    cards.cardInfoRowMarginBottom +
    cards.cardInfoRowHeight +
    cards.cardInfoRowMarginTop +
    2 * cards.cardHorizontalMarginForOneColumnLayout
  return {
    bottom,
    height: window.height - topBarHeight - statusBarHeight - bottom,
    width: cards.cardWidth,
    left: isOneColumn
      ? (window.width - cards.cardWidth) / 2
      : cards.twoColumnLayoutHorizontalSheetInset,
  }
}

/** It is gone when the strip is halfway to the next card. */
function useDeparture(index: number) {
  const {animatedPosition, snapInterval} = useVehicleSwitcherCardsContext()
  const turn = useAvailableLayoutColumns() === 1 ? 0 : 72
  return useAnimatedStyle(() => {
    const way = Math.max(-1, Math.min(1, (animatedPosition.get() / snapInterval - index) * 2))
    return {
      transform: [
        {translateX: -snapInterval * way},
        {scale: 1 - Math.abs(way)},
        {rotate: `${-turn * way}deg`},
      ],
    }
  })
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    zIndex: 2,
    transformOrigin: 'bottom',
    borderRadius: BOTTOM_SHEET_BORDER_RADIUS,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  gradient: {bottom: '40%'},
})
