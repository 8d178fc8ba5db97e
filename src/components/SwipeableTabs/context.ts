import {createContext, type RefObject, useContext} from 'react'
import type {View} from 'react-native'
import type {SharedValue} from 'react-native-reanimated'

import type {PagerHandle} from '@/components/Pager/Pager'

export interface TitleLayout {
  x: number
  width: number
}

export interface SwipeableTabs {
  /** The pager's position in points. */
  animatedScrollX: SharedValue<number>
  animatedActiveTabIndex: SharedValue<number>
  /** Titles are measured within it. */
  containerRef: RefObject<View | null>
  pagerRef: RefObject<PagerHandle | null>
  /** What the tabs are called in reports of what the user looks at, by index. */
  tabTitles: Map<number, string>
  titleLayouts: ReadonlyMap<number, TitleLayout>
  setTitleLayout(index: number, layout: TitleLayout): void
  tabCount: number | undefined
  setTabCount(count: number): void
  /** Of the container and of each page; unknown until the container has been laid out. */
  tabViewWidth: number | undefined
  swipeEnabled: boolean
  locked: boolean
}

export const SwipeableTabsContext = createContext<SwipeableTabs | null>(null)

export function useSwipeableTabsContext() {
  const tabs = useContext(SwipeableTabsContext)
  if (!tabs) throw new Error('There are no SwipeableTabs around the component')
  return tabs
}

/** The place of a tab in its bar. */
export const TabIndexContext = createContext(0)
