import {useCallback, useRef} from 'react'
import {StyleSheet, View, type ViewInstance} from 'react-native'
import {GestureDetector} from 'react-native-gesture-handler'
import Animated, {useAnimatedStyle, useDerivedValue, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {ActivationGradient} from '@/components/Gradient/ActivationGradient'
import {useSharedState} from '@/components/Motion/useSharedState'
import {useSwipe} from '@/components/Pager/useSwipe'
import {useClickGuard} from '@/components/Pressable/useClickGuard'
import {AwaitedView} from '@/components/ServerData/AwaitedView'
import {BOTTOM_SHEET_BORDER_RADIUS} from '@/components/Sheet/borderRadius'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {outOfReach} from '@/platform/accessibility/outOfReach'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {useSelector} from '@/state/useSelector'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'
import {useTheme} from '@/themes/useTheme'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {firstMap} from '../firstMap'
import {useLaterParts} from '../later/useLaterParts'

interface NewDeviceOnboardingCardProps {
  vehicleId: string
  /** The index of the vehicle's card in the strip. */
  index: number
}

function Steps({vehicleId}: {vehicleId: string}) {
  const {fetch, parts} = useLaterParts()
  return parts ? (
    <parts.NewDeviceOnboardingCardSteps vehicleId={vehicleId} />
  ) : (
    <AwaitedView name="the next step" fetch={fetch} />
  )
}

/** Placed above the vehicle's name, and moves away with it when the user swipes to another vehicle. */
export function NewDeviceOnboardingCard({index, vehicleId}: NewDeviceOnboardingCardProps) {
  const theme = useTheme()
  const {animatedCurrentIndex} = useVehicleSwitcherCardsContext()
  const animatedIsCurrent = useDerivedValue(() => animatedCurrentIndex.get() === index)
  const isCurrent = useSharedState(animatedIsCurrent)
  // The cards of other vehicles must not fetch their code while the first map waits for its own.
  const isMapDrawn = firstMap.useIsDrawn()
  const place = usePlace()
  const content = useRef<ViewInstance>(null)
  useClickGuard(content)
  return (
    <GestureDetector gesture={useStripSwipe()} touchAction="pan-y">
      <Animated.View
        style={[
          styles.card,
          place,
          {backgroundColor: theme['surface/activation/bottom']},
          useDeparture(index),
        ]}
      >
        <ActivationGradient style={styles.gradient} />
        {/* Not set on the card itself, which would lose the finger that is moving it. */}
        <View ref={content} {...(!isCurrent && outOfReach)} style={styles.content}>
          {(isCurrent || isMapDrawn) && <Steps vehicleId={vehicleId} />}
        </View>
      </Animated.View>
    </GestureDetector>
  )
}

const GAP = 8

/** Between the top bar and the vehicle's name. */
function usePlace() {
  const window = useWindowDimensions()
  const insets = useSafeAreaInsets()
  const {statusBarHeight, topBarHeight} = useNavigationConstants()
  const cards = useVehicleSwitcherCardsContext()
  const bottom =
    insets.bottom +
    cards.paginationDotsRowHeight +
    cards.cardBottomMargin +
    cards.cardInfoRowMarginBottom +
    cards.cardInfoRowHeight +
    cards.cardInfoRowMarginTop +
    GAP
  return {
    bottom,
    height: window.height - topBarHeight - statusBarHeight - bottom,
    width: cards.cardWidth,
    left: cards.inset + cards.cardHorizontalMargin,
  }
}

/** Gone once the strip is halfway to the next card. */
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

/** Lets swipes on the card move the strip, of which it seems to be a part. */
function useStripSwipe() {
  const {animatedPosition, snapInterval, strip} = useVehicleSwitcherCardsContext()
  const scrollTo = useLatestCallback((index: number) => strip.current?.scrollToIndex(index))
  const turnTo = useCallback(
    (index: number) => {
      'worklet'
      scheduleOnRN(scrollTo, index)
    },
    [scrollTo],
  )
  return useSwipe({
    offset: animatedPosition,
    pageWidth: snapInterval,
    lastIndex: useSelector(getSortedVehicleIdsList).length - 1,
    heading: useSharedValue<number | null>(null),
    start: useSharedValue({offset: 0, index: 0}),
    turnTo,
  })
}

const styles = StyleSheet.create({
  content: {flex: 1},
  card: {
    position: 'absolute',
    transformOrigin: 'bottom',
    borderRadius: BOTTOM_SHEET_BORDER_RADIUS,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  gradient: {bottom: '40%'},
})
