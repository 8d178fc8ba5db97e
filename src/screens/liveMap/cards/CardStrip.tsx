import type {ReactNode, Ref} from 'react'
import {StyleSheet, View} from 'react-native'
import type {SharedValue} from 'react-native-reanimated'

import {useSharedState} from '@/components/Motion/useSharedState'
import {Pager, type PagerHandle} from '@/components/Pager/Pager'
import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

import {PaginationDots} from './PaginationDots/PaginationDots'
import {useVehicleSwitcherCardsContext} from './VehicleSwitcherCardsContext'

/** The user may swipe on before a card has settled, so the next ones are rendered already. */
const REACH = 2

interface CardStripProps {
  ref?: Ref<PagerHandle>
  /** The sheet that holds the strip. */
  sheet: BottomSheet
  animatedIndex: Pick<SharedValue<number>, 'get'>
  /** How far the strip has been scrolled. */
  animatedPosition: SharedValue<number>
  onSettle?: (index: number) => void
  accessibilityLabel?: string
  /** Each child is as wide as a card. */
  children: ReactNode
}

/** Cards side by side, with dots below them that mark the current one. */
export function CardStrip({
  accessibilityLabel,
  animatedIndex,
  animatedPosition,
  children,
  onSettle,
  ref,
  sheet,
}: CardStripProps) {
  const {columnWidth, inset, paginationDotsRowHeight, paginationDotsVisible, snapInterval} =
    useVehicleSwitcherCardsContext()
  const isPresented = useSharedState(sheet.hasPresented)
  const {bottom} = useSafeAreaInsets()
  const isOneColumn = useAvailableLayoutColumns() === 1
  // With two columns, the map beside the cards stays free.
  const width = isOneColumn ? undefined : columnWidth + inset
  return (
    <View style={[styles.column, {paddingBottom: bottom, width}]}>
      <Pager
        ref={ref}
        accessibilityLabel={accessibilityLabel}
        offset={animatedPosition}
        pageWidth={snapInterval}
        reach={REACH}
        onSettle={onSettle}
        style={[styles.strip, {paddingHorizontal: inset}]}
      >
        {children}
      </Pager>
      {paginationDotsVisible && (
        <View style={[styles.dots, {height: paginationDotsRowHeight}]}>
          {isPresented && (
            <PaginationDots animatedIndex={animatedIndex} animatedPosition={animatedPosition} />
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
