import {useRef, useState} from 'react'
import type {FlatList} from 'react-native'
import {useDerivedValue} from 'react-native-reanimated'

import {AnimatedFlatList} from '@/components/Motion/AnimatedFlatList'
import {useSharedState} from '@/components/Motion/useSharedState'
import {OlderRows} from '@/components/ServerData/OlderRows'
import {useEnclosingSheet} from '@/components/Sheet/enclosingSheet'
import {SheetScrollArea} from '@/components/Sheet/SheetScrollArea'
import type {SheetScrollHandle} from '@/components/Sheet/SheetScrollArea.types'
import {useTextScale} from '@/platform/text/textHeight'
import type {RootState} from '@/state/rootReducer'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {isMonthHeader, type TripDay, type TripRows} from '@/state/tripDays/tripRows'
import {useSelector} from '@/state/useSelector'

import {useSheetTripId, useSheetVehicleId, useUtcOffsetOfDays} from '../../selection'
import {useRoomAboveList} from '../banner/bannerHeight'
import {useTripTimelineSheet} from '../tripSheets'
import {useIsUnselectedTripMode, useLinkedTime} from '../tripsSheetProps'
import {DayRow} from './DayRow'
import {MonthHeading} from './MonthHeading'
import {NoTripsFoundView} from './NoTripsFoundView'
import {TripRow} from './TripRow'
import {type ListItem, toListItems, toOffsets} from './tripItems'
import {useOlderTrips} from './useOlderTrips'
import {useOpenDays} from './useOpenDays'
import {useTripPresses} from './useTripPresses'

/** The trips by month and day, newest first. Older ones are loaded at the end. */
export function TripsList({rows}: {rows: TripRows}) {
  const {bottom} = useSafeAreaInsets()
  const utcOffset = useUtcOffsetOfDays()
  const selectedTripId = useMarkedTripId(rows)
  const {isOpen, toggle} = useOpenDays(rows)
  const items = toListItems(rows, isOpen)
  const offsets = toOffsets(items, useTextScale())
  const opening = useOpeningPlace(items, offsets)
  const [height, setHeight] = useState(useHeightOfOpenList())
  const olderTrips = useOlderTrips(useIsEndNear(offsets.at(-1)!, height))

  const area = useRef<SheetScrollHandle>(null)
  const presses = useTripPresses({
    scrollTo: ({key}) => area.current?.scrollTo(offsets[indexAbove(items, key)]!),
  })
  const renderItem = ({item}: {item: ListItem}) => {
    switch (item.kind) {
      case 'month':
        return <MonthHeading label={item.month.label} />
      case 'day':
        return <DayRow item={item} utcOffset={utcOffset} onPress={toggle} />
      case 'trip':
        return <TripRow item={item} isSelected={item.key === selectedTripId} {...presses} />
    }
  }

  return (
    <SheetScrollArea<FlatList<ListItem>> ref={area} initialOffset={opening.offset}>
      {scrollProps => (
        <AnimatedFlatList
          {...scrollProps}
          data={items}
          renderItem={renderItem}
          keyExtractor={({key}) => key}
          extraData={selectedTripId}
          initialScrollIndex={opening.index}
          // Lets the last trips scroll to the top, which is the only visible part of a half-open sheet.
          contentContainerStyle={opening.index > 0 && {minHeight: opening.offset + height}}
          getItemLayout={(_items, index) => {
            const offset = offsets[index] ?? 0
            return {index, offset, length: (offsets[index + 1] ?? offset) - offset}
          }}
          windowSize={5}
          onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}
          ListEmptyComponent={olderTrips.hasMore ? undefined : NoTripsFoundView}
          ListFooterComponent={
            <OlderRows name="trips" {...olderTrips} style={{marginBottom: bottom}} />
          }
        />
      )}
    </SheetScrollArea>
  )
}

/** If no trip is selected, the newest one is about to be. */
function useMarkedTripId(rows: TripRows) {
  const selectedTripId = useSheetTripId()
  const isPutAway = useIsUnselectedTripMode()
  const isLinked = useLinkedTime() !== undefined
  const newest = rows.find(row => !isMonthHeader(row)) as TripDay | undefined
  return selectedTripId ?? (isPutAway || isLinked ? undefined : newest?.trips?.[0]?._id)
}

function useHeightOfOpenList() {
  const {snapPoints} = useTripTimelineSheet()
  return (snapPoints.get().at(-1) ?? 0) - useRoomAboveList()
}

/** The row above the wanted trip, so that the user sees that there are more. */
const indexAbove = (items: readonly ListItem[], tripId: string) =>
  Math.max(0, items.findIndex(({key}) => key === tripId) - 1)

/** The initial scroll position: a link may open a trip far down. The list can become shorter later. */
function useOpeningPlace(items: readonly ListItem[], offsets: readonly number[]) {
  const vehicleId = useSheetVehicleId()
  const tripId = useSelector((state: RootState) =>
    vehicleId ? state.tripDays.initialValues[vehicleId]?.tripId : undefined,
  )
  const [place] = useState(() => {
    const index = tripId ? indexAbove(items, tripId) : 0
    return {index, offset: offsets[index]!}
  })
  return place
}

/** Whether the end is less than a screen away. When the list grows, this becomes false until the user has
 * scrolled to the new end. */
function useIsEndNear(end: number, height: number) {
  const {listOffset} = useEnclosingSheet()
  const nearEnd = useDerivedValue(() => (listOffset.get() + 2 * height >= end ? end : null))
  return useSharedState(nearEnd) === end
}
