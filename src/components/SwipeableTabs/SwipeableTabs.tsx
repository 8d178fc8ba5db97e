import {useMemo, useRef, useState} from 'react'
import {View, type ViewInstance, type ViewProps} from 'react-native'
import {type SharedValue, useSharedValue} from 'react-native-reanimated'

import type {PagerHandle} from '@/components/Pager/Pager'

import {type SwipeableTabs as Context, SwipeableTabsContext, type TitleLayout} from './context'

interface SwipeableTabsProps extends ViewProps {
  /** Provided by a screen that follows the active tab itself. */
  animatedActiveTabIndex?: SharedValue<number>
  swipeEnabled?: boolean
  /** Whether the user has to stay on the current tab. */
  locked?: boolean
}

/** Contains a `TabBar` and, anywhere below it, the `SwipeableTabViews` with one page for each tab. */
export function SwipeableTabs({
  animatedActiveTabIndex,
  locked = false,
  onLayout,
  style,
  swipeEnabled = true,
  ...props
}: SwipeableTabsProps) {
  const animatedScrollX = useSharedValue(0)
  const ownActiveTabIndex = useSharedValue(0)
  const containerRef = useRef<ViewInstance>(null)
  const pagerRef = useRef<PagerHandle>(null)
  const [tabTitles] = useState(() => new Map<number, string>())
  const [titleLayouts, setTitleLayouts] = useState<ReadonlyMap<number, TitleLayout>>(new Map())
  const [tabCount, setTabCount] = useState<number>()
  const [tabViewWidth, setTabViewWidth] = useState<number>()

  const context = useMemo(
    (): Context => ({
      animatedScrollX,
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
