import {type Ref, useImperativeHandle, useMemo, useRef, useState} from 'react'
import {View, type ViewProps} from 'react-native'
import {type SharedValue, useSharedValue} from 'react-native-reanimated'

import type {PagerHandle} from '@/components/Pager/Pager'

import {type SwipeableTabs as Context, SwipeableTabsContext, type TitleLayout} from './context'

interface SwipeableTabsProps extends Omit<ViewProps, 'ref'> {
  /** Turns the pages. */
  ref?: Ref<PagerHandle>
  /** Given by a screen that follows the position or the active tab itself. */
  animatedScrollX?: SharedValue<number>
  animatedActiveTabIndex?: SharedValue<number>
  swipeEnabled?: boolean
  /** Keeps the user on the tab. */
  locked?: boolean
}

/** Holds a `TabBar` and, anywhere below it, the `SwipeableTabViews` with one page for each tab. */
export function SwipeableTabs({
  ref,
  animatedScrollX,
  animatedActiveTabIndex,
  locked = false,
  onLayout,
  style,
  swipeEnabled = true,
  ...props
}: SwipeableTabsProps) {
  const ownScrollX = useSharedValue(0)
  const ownActiveTabIndex = useSharedValue(0)
  const containerRef = useRef<View>(null)
  const pagerRef = useRef<PagerHandle>(null)
  const [tabTitles] = useState(() => new Map<number, string>())
  const [titleLayouts, setTitleLayouts] = useState<ReadonlyMap<number, TitleLayout>>(new Map())
  const [tabCount, setTabCount] = useState<number>()
  const [tabViewWidth, setTabViewWidth] = useState<number>()

  useImperativeHandle(ref, () => ({
    scrollToIndex: (...args) => pagerRef.current?.scrollToIndex(...args),
  }))

  const context = useMemo(
    (): Context => ({
      animatedScrollX: animatedScrollX ?? ownScrollX,
      animatedActiveTabIndex: animatedActiveTabIndex ?? ownActiveTabIndex,
      containerRef,
      pagerRef,
      tabTitles,
      titleLayouts,
      setTitleLayout: (index, layout) =>
        setTitleLayouts(layouts => new Map(layouts).set(index, layout)),
      tabCount,
      setTabCount,
      tabViewWidth,
      swipeEnabled,
      locked,
    }),
    [
      animatedScrollX,
      ownScrollX,
      animatedActiveTabIndex,
      ownActiveTabIndex,
      tabTitles,
      titleLayouts,
      tabCount,
      tabViewWidth,
      swipeEnabled,
      locked,
    ],
  )

  return (
    <SwipeableTabsContext value={context}>
      <View
        ref={containerRef}
        {...props}
        style={[{flex: 1}, style]}
        onLayout={event => {
          setTabViewWidth(event.nativeEvent.layout.width)
          onLayout?.(event)
        }}
      />
    </SwipeableTabsContext>
  )
}
