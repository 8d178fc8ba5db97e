import {useEffect, useImperativeHandle, useMemo, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {useSelector} from 'react-redux'

import {useSharedState} from '@/components/Motion/useSharedState'
import {Pager, type PagerHandle} from '@/components/Pager/Pager'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'
import {useVehicleSwitcherCardsBottomSheetContext} from './cardsSheet'
import {PaginationDots} from './PaginationDots/PaginationDots'
import {SwitcherCard} from './SwitcherCard'
import {useVehicleSwitch} from './useVehicleSwitch'
import {useVehicleSwitcherCardsContext} from './VehicleSwitcherCardsContext'

/** Who swipes on before a card has settled finds the next one there already. */
const REACH = 2

/** One card for each vehicle, side by side. The one that the strip comes to rest on is selected. */
export function VehicleSwitcherCards() {
  const {
    animatedContentWidth,
    animatedCurrentIndex,
    animatedPosition,
    cardHorizontalInset,
    combinedCardHorizontalInset,
    getFlatListRef,
    paginationDotsRowHeight,
    paginationDotsVisible,
    snapInterval,
    twoColumnLayoutHorizontalSheetInset,
  } = useVehicleSwitcherCardsContext()
  const isPresented = useSharedState(useVehicleSwitcherCardsBottomSheetContext().hasPresented)
  const {bottom} = useSafeAreaInsets()
  const vehicleIds = useSelector(getSortedVehicleIdsList)
  const isOneColumn = useAvailableLayoutColumns() === 1
  const selectVehicleAt = useVehicleSwitch()

  const pager = useRef<PagerHandle>(null)
  useImperativeHandle(getFlatListRef(), () => ({
    scrollToIndex: (index, isAnimated) => pager.current?.scrollToIndex(index, isAnimated),
  }))
  useEffect(() => {
    animatedContentWidth.set(vehicleIds.length * snapInterval + combinedCardHorizontalInset)
  }, [animatedContentWidth, combinedCardHorizontalInset, snapInterval, vehicleIds])

  const cards = useMemo(
    () =>
      vehicleIds.map((vehicleId, index) => (
        <SwitcherCard key={vehicleId} vehicleId={vehicleId} index={index} />
      )),
    [vehicleIds],
  )
  const inset = isOneColumn ? cardHorizontalInset : twoColumnLayoutHorizontalSheetInset
  return (
    <View style={[styles.column, {paddingBottom: bottom}]}>
      <Pager
        ref={pager}
        accessibilityLabel="Vehicles"
        offset={animatedPosition}
        pageWidth={snapInterval}
        reach={REACH}
        onSettle={selectVehicleAt}
        style={[styles.strip, {paddingHorizontal: inset}]}
      >
        {cards}
      </Pager>
      {paginationDotsVisible && (
        <View style={[styles.dots, {height: paginationDotsRowHeight}]}>
          {isPresented && (
            <PaginationDots
              animatedIndex={animatedCurrentIndex}
              animatedPosition={animatedPosition}
            />
          )}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  column: {flex: 1, pointerEvents: 'box-none'},
  strip: {flex: 1, pointerEvents: 'box-none'},
  dots: {alignItems: 'center', pointerEvents: 'none'},
})
