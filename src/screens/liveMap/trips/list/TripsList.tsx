import {useMemo, useState} from 'react'
import {type FlatList, StyleSheet, View} from 'react-native'
import Animated from 'react-native-reanimated'
import {useSelector} from 'react-redux'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import {TextButton} from '@/components/Button/TextButton'
import {SheetScrollArea} from '@/components/Sheet/SheetScrollArea'
import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'
import type {RootState} from '@/state/rootReducer'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import type {TripRows} from '@/state/tripDays/tripRows'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {TRIPS_BOTTOM_SHEET_HEADER_HEIGHT} from '../../heights'
import {useSheetTripId, useSheetVehicleId} from '../../selection'
import {useTripsBottomSheetContext} from '../tripSheets'
import {NoTripsFoundView} from './NoTripsFoundView'
import {DayHeading, MonthHeading} from './TripListHeadings'
import {TripRow} from './TripRow'
import {findOpeningIndex, type TripItem, toOffsets, toTripItems} from './tripItems'
import {useOlderTrips} from './useOlderTrips'

/** Newest first, by month and day. A press selects a trip; at the end, older ones are loaded. */
export function TripsList({rows}: {rows: TripRows}) {
  const {name} = useTripsBottomSheetContext()
  const {updateProps} = useGlobalNavigationPropsActions()
  const vehicleId = useSheetVehicleId()
  const selectedTripId = useSheetTripId()
  const utcOffset = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.utcOffset,
  )
  const items = useMemo(() => toTripItems(rows), [rows])
  const offsets = useMemo(() => toOffsets(items), [items])
  const openingIndex = useOpeningIndex(items)
  const [height, setHeight] = useState(useHeightOfOpenList())
  const [contentHeight, setContentHeight] = useState(Number.POSITIVE_INFINITY)
  const olderTrips = useOlderTrips(rows, contentHeight <= height)

  const renderItem = ({item}: {item: TripItem}) => {
    if (item.kind === 'month') return <MonthHeading label={item.month.label} />
    if (item.kind === 'day') return <DayHeading day={item.day} utcOffset={utcOffset} />
    const {trip, dayId} = item
    return (
      <TripRow
        trip={trip}
        isSelected={trip._id === selectedTripId}
        onPress={() => {
          updateProps('VehiclesScreen', {tripId: trip._id})
          updateProps(name, {tripId: trip._id, dayId})
        }}
      />
    )
  }

  return (
    <SheetScrollArea<FlatList<TripItem>> initialOffset={offsets[openingIndex]}>
      {scrollProps => (
        <Animated.FlatList
          {...scrollProps}
          data={items}
          renderItem={renderItem}
          keyExtractor={({key}) => key}
          extraData={selectedTripId}
          initialScrollIndex={openingIndex}
          // Also the last trips can be at the top, where a sheet that is half open shows them.
          contentContainerStyle={openingIndex > 0 && {minHeight: offsets[openingIndex]! + height}}
          getItemLayout={(_items, index) => {
            const offset = offsets[index] ?? 0
            return {index, offset, length: (offsets[index + 1] ?? offset) - offset}
          }}
          windowSize={5}
          onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}
          onContentSizeChange={(_width, grown) => setContentHeight(grown)}
          onEndReached={olderTrips.state === 'idle' ? olderTrips.load : null}
          onEndReachedThreshold={1}
          ListEmptyComponent={olderTrips.hasMore ? null : NoTripsFoundView}
          ListFooterComponent={<Footer {...olderTrips} />}
        />
      )}
    </SheetScrollArea>
  )
}

function useHeightOfOpenList() {
  const {snapPoints} = useTripsBottomSheetContext()
  return (snapPoints.get().at(-1) ?? 0) - TRIPS_BOTTOM_SHEET_HEADER_HEIGHT
}

/** A link leads to a trip that may be far down. */
function useOpeningIndex(items: readonly TripItem[]) {
  const vehicleId = useSheetVehicleId()
  const tripId = useSelector((state: RootState) =>
    vehicleId ? state.tripDays.initialValues[vehicleId]?.tripId : undefined,
  )
  const [index] = useState(() => findOpeningIndex(items, tripId))
  return index
}

/** Always of one height: a list that grows reaches its end anew, and would load in a circle. */
function Footer({state, load}: Pick<ReturnType<typeof useOlderTrips>, 'state' | 'load'>) {
  const {bottom} = useSafeAreaInsets()
  return (
    <View style={[styles.footer, {marginBottom: bottom}]}>
      {state === 'loading' && <ActivityIndicator aria-label="Loading older trips" />}
      {state === 'failed' && (
        <TextButton onPress={load}>Older trips could not be loaded. Try again</TextButton>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  footer: {height: 80, alignItems: 'center', justifyContent: 'center'},
})
