import {useImperativeHandle, useMemo} from 'react'
import {Gesture, GestureDetector} from 'react-native-gesture-handler'
import {
  scrollTo,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useSharedValue,
} from 'react-native-reanimated'
import {scheduleOnUI} from 'react-native-worklets'

import {useEnclosingSheet, useListOffset} from './enclosingSheet'
import type {ListInstance, SheetScrollAreaProps} from './SheetScrollArea.types'
import {isAtTop} from './snapping'

/** A scrolling list that fills a sheet. It scrolls only while the sheet is fully open; pulling at the list's
 * top moves the sheet down. */
export function SheetScrollArea<List extends ListInstance>({
  children,
  initialOffset = 0,
  ref,
}: SheetScrollAreaProps<List>) {
  const {isOnList, listOffset, pan, sheet} = useEnclosingSheet()
  const list = useAnimatedRef<List>()
  const offset = useSharedValue(initialOffset)
  const onScroll = useAnimatedScrollHandler(({contentOffset}) => {
    if (isAtTop(sheet.animatedSnapPosition.get(), sheet.snapPoints.get())) {
      offset.set(Math.max(0, contentOffset.y))
      listOffset.set(offset.get())
    } else {
      scrollTo(list, 0, offset.get(), false)
    }
  })
  useListOffset(initialOffset)
  useImperativeHandle(ref, () => ({
    scrollTo: y =>
      scheduleOnUI(() => {
        'worklet'
        offset.set(y)
        scrollTo(list, 0, y, false)
      }),
  }))
  const scroll = useMemo(
    () =>
      Gesture.Native()
        .simultaneousWithExternalGesture(pan)
        .onTouchesDown(() => {
          listOffset.set(offset.get())
          isOnList.set(true)
        })
        .onFinalize(() => {
          isOnList.set(false)
        }),
    [isOnList, listOffset, offset, pan],
  )
  return <GestureDetector gesture={scroll}>{children({ref: list, onScroll})}</GestureDetector>
}
