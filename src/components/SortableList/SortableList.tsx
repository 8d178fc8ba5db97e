import {type ReactElement, useRef} from 'react'
import type {ScrollViewProps} from 'react-native'
import Animated, {useAnimatedRef} from 'react-native-reanimated'
import Sortable from 'react-native-sortables'

import {moveId} from './moveId'
import {SortableRowContext} from './SortHandle'

interface SortableListProps extends Omit<ScrollViewProps, 'children'> {
  ids: readonly string[]
  /** Put a `SortHandle` into the row for users who cannot drag. */
  renderRow: (id: string) => ReactElement
  /** Whether a long press lifts a row. Otherwise the rows handle touches themselves. */
  isSorting: boolean
  onSort: (ids: string[]) => void
  /** The initial scroll position, for a list that replaces another one. */
  initialOffset?: number
}

/** A list whose rows the user can sort. It scrolls while a row is held at its edge. */
export function SortableList({
  ids,
  renderRow,
  isSorting,
  onSort,
  initialOffset = 0,
  ...props
}: SortableListProps) {
  const list = useAnimatedRef<Animated.ScrollView>()
  const isPlaced = useRef(initialOffset === 0)
  // The list cannot scroll before its rows are measured.
  const place = (_width: number, height: number) => {
    if (isPlaced.current || height <= initialOffset) return
    isPlaced.current = true
    list.current?.scrollTo({y: initialOffset, animated: false})
  }
  return (
    <Animated.ScrollView ref={list} onContentSizeChange={place} {...props}>
      <Sortable.Grid
        data={[...ids]}
        keyExtractor={id => id}
        renderItem={({item: id, index}) => (
          <SortableRowContext
            value={{
              place: index + 1,
              count: ids.length,
              move: places => onSort(moveId(ids, id, places)),
            }}
          >
            {renderRow(id)}
          </SortableRowContext>
        )}
        sortEnabled={isSorting}
        onDragEnd={({data, fromIndex, toIndex}) => {
          if (fromIndex !== toIndex) onSort(data)
        }}
        scrollableRef={list}
        overDrag="vertical"
        dragActivationDelay={50}
        activeItemScale={1.05}
        inactiveItemOpacity={1}
      />
    </Animated.ScrollView>
  )
}
