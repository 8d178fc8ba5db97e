import {createContext, type RefObject, useContext} from 'react'
import type {ViewInstance} from 'react-native'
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
  /** The view relative to which titles are measured. */
  containerRef: RefObject<ViewInstance | null>
  pagerRef: RefObject<PagerHandle | null>
  /** The names of the tabs in reports of screen views, by index. */
  tabTitles: Map<number, string>
  titleLayouts: ReadonlyMap<number, TitleLayout>
  setTitleLayout(index: number, layout: TitleLayout): void
  tabCount: number | undefined
  setTabCount(count: number): void
  /** The width of the container and of each page; undefined until the first layout. */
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

/** The index of the enclosing tab. */
export const TabIndexContext = createContext(0)
