import {useEffect} from 'react'
import {FlatList, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet} from 'react-native'
import {
  cancelAnimation,
  useDerivedValue,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import {useDispatch} from 'react-redux'

import {usePageStyle} from '@/components/Layout/Page'
import {defaultEase} from '@/components/Motion/easings'
import {withSpring} from '@/components/Motion/withSpring'
import {SortableList} from '@/components/SortableList/SortableList'
import {Text} from '@/components/Text/Text'
import {showAlert} from '@/platform/dialogs/dialogs'
import {whenRefused} from '@/state/requests/change'
import {useSelector} from '@/state/useSelector'
import {updateVehiclesOrder} from '@/state/vehicles/actions'
import {getIsAnyVehicleRunning} from '@/state/vehicles/selectors'

import {GarageRow, ROW_HEIGHT} from './GarageRow'

interface GarageListProps {
  vehicleIds: readonly string[]
  /** The vehicle that the map shows. */
  shownId: string | undefined
  isSorting: boolean
  onChoose: (vehicleId: string) => void
}

/** A press selects a vehicle; while the list is being sorted, rows can be moved instead. */
export function GarageList({isSorting, onChoose, shownId, vehicleIds}: GarageListProps) {
  const dispatch = useDispatch()
  const pulse = usePulse()
  const sorting = useDerivedValue(() => withSpring(isSorting ? 1 : 0, {damping: 14}), [isSorting])
  const offset = useSharedValue(0)

  const sort = (sorted: string[]) =>
    dispatch(
      whenRefused(updateVehiclesOrder(sorted), () =>
        showAlert('Oops', 'Unable to save the order. Please try again.'),
      ),
    )

  const list = {
    contentContainerStyle: usePageStyle(),
    keyboardDismissMode: 'interactive',
    keyboardShouldPersistTaps: 'handled',
    scrollEventThrottle: 16,
    onScroll({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) {
      offset.set(nativeEvent.contentOffset.y)
    },
  } as const
  const renderRow = (vehicleId: string) => (
    <GarageRow
      vehicleId={vehicleId}
      isShown={vehicleId === shownId}
      isSorting={isSorting}
      sorting={sorting}
      pulse={pulse}
      onPress={onChoose}
    />
  )
  // A sortable list renders all its rows, which takes a while with many vehicles.
  return isSorting ? (
    <SortableList
      {...list}
      ids={vehicleIds}
      isSorting
      onSort={sort}
      initialOffset={offset.get()}
      renderRow={renderRow}
    />
  ) : (
    <FlatList
      {...list}
      data={vehicleIds}
      keyExtractor={vehicleId => vehicleId}
      renderItem={({item: vehicleId}) => renderRow(vehicleId)}
      getItemLayout={(_, index) => ({index, length: ROW_HEIGHT, offset: ROW_HEIGHT * index})}
      initialScrollIndex={offset.get() / ROW_HEIGHT}
      initialNumToRender={10}
      windowSize={5}
      ListEmptyComponent={<Text style={styles.nothing}>No vehicles found</Text>}
    />
  )
}

/** Shared by all rows, so that they pulse together. */
function usePulse() {
  const pulse = useSharedValue(0)
  const isAnyRunning = useSelector(getIsAnyVehicleRunning)
  useEffect(() => {
    if (!isAnyRunning) return
    pulse.set(0)
    pulse.set(withRepeat(withTiming(1, {duration: 2000, easing: defaultEase}), -1))
    return () => cancelAnimation(pulse)
  }, [isAnyRunning, pulse])
  return pulse
}

const styles = StyleSheet.create({nothing: {marginTop: 40, textAlign: 'center'}})
