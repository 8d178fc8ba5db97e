import {LinearGradient} from 'expo-linear-gradient'
import {useEffect} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {useAnimatedStyle} from 'react-native-reanimated'

import {BottomSheetModal} from '@/components/Sheet/BottomSheetModal'
import {withGlobalNavigationPropsForBottomSheet} from '@/components/Sheet/withGlobalNavigationPropsForBottomSheet'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {backButton} from '@/platform/backButton/backButton'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {useTrackScreenViewOnBottomSheetFocus} from '../sheets/useTrackScreenViewOnBottomSheetFocus'
import {useVehicleSwitcherCardsBottomSheetContext} from './cardsSheet'
import {useCardFetches} from './useCardFetches'
import {useCardsMapView} from './useCardsMapView'
import {useTripsOnOverDrag} from './useTripsOnOverDrag'
import {VehicleSwitcherCards} from './VehicleSwitcherCards'

/** The sheet with the vehicle cards, which is always open. Other sheets open above it. */
export function VehicleSwitcherCardsBottomSheet() {
  const context = useVehicleSwitcherCardsBottomSheetContext()
  useEffect(() => context.present(), [context])
  useTrackScreenViewOnBottomSheetFocus({context, screenName: 'Vehicle Switcher Cards'})
  useCardsMapView()
  useCardFetches()
  useTripsOnOverDrag()
  return sheet
}

const CardsSheet = withGlobalNavigationPropsForBottomSheet(
  useVehicleSwitcherCardsBottomSheetContext,
)(() => {
  const context = useVehicleSwitcherCardsBottomSheetContext()
  const isOneColumn = useAvailableLayoutColumns() === 1
  const onPresented = useGlobalNavigationProps('VehicleSwitcherCardsBottomSheet', 'onPresented')
  return (
    <BottomSheetModal
      sheet={context}
      index={1}
      enableOverDrag
      accessibilityLabel="Vehicles"
      onPresented={onPresented}
      backHandler={leaveApplication}
    >
      {isOneColumn && <BackgroundGradient />}
      <VehicleSwitcherCards />
    </BottomSheetModal>
  )
})
const sheet = <CardsSheet />

function leaveApplication() {
  backButton.leaveApplication()
  return true
}

/** Separates the cards from the map. It does not move when they are pulled up. */
function BackgroundGradient() {
  const {animatedSnapPosition, snapPoints} = useVehicleSwitcherCardsBottomSheetContext()
  const style = useAnimatedStyle(() => {
    const top = snapPoints.get().at(-1) ?? 0
    return {transform: [{translateY: Math.max(0, animatedSnapPosition.get() - top)}]}
  })
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.letThrough, style]}>
      <LinearGradient colors={['transparent', 'rgba(0,0,0,0.3)']} style={StyleSheet.absoluteFill} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({letThrough: {pointerEvents: 'none'}})
