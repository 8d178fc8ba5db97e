import {Children, type ReactNode, useCallback, useEffect, useRef} from 'react'
import {View} from 'react-native'
import {useAnimatedReaction} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {Pager} from '@/components/Pager/Pager'
import {useLogScreenViewCallback} from '@/state/firebaseAnalytics/useLogScreenViewCallback'

import {useSwipeableTabsContext} from './context'
import {SwipeBackGestureCapturer} from './SwipeBackGestureCapturer'

/** In points: how far a page may be from its place and still count as shown. */
const TOLERANCE = 2

/** The pages, in the order of the tabs. */
export function SwipeableTabViews({children}: {children: ReactNode}) {
  const {
    animatedActiveTabIndex,
    animatedScrollX,
    locked,
    pagerRef,
    setTabCount,
    swipeEnabled,
    tabTitles,
    tabViewWidth,
  } = useSwipeableTabsContext()
  const logScreenView = useLogScreenViewCallback()
  const isShown = tabViewWidth !== undefined
  const count = Children.toArray(children).length
  const lastActiveIndex = useRef(animatedActiveTabIndex.get())

  const logTab = useCallback(
    (index: number) => {
      const name = tabTitles.get(index)
      if (name) logScreenView({screen_name: name, screen_class: name})
    },
    [logScreenView, tabTitles],
  )
  const activate = useCallback(
    (index: number) => {
      if (index === lastActiveIndex.current) return
      lastActiveIndex.current = index
      animatedActiveTabIndex.set(index)
      logTab(index)
    },
    [animatedActiveTabIndex, logTab],
  )

  useEffect(() => setTabCount(count), [count, setTabCount])
  // By now the titles, which render together with the pages, have registered their names.
  useEffect(() => {
    if (isShown) logTab(0)
  }, [isShown, count, logTab])

  useAnimatedReaction(
    () => {
      if (!tabViewWidth) return null
      const index = Math.round(animatedScrollX.get() / tabViewWidth)
      const distance = Math.abs(animatedScrollX.get() - index * tabViewWidth)
      return distance <= TOLERANCE ? index : null
    },
    (index, before) => {
      if (index !== null && index !== before) scheduleOnRN(activate, index)
    },
    [tabViewWidth, activate],
  )

  if (!isShown) return null
  return (
    <View style={{flex: 1}}>
      <Pager
        ref={pagerRef}
        offset={animatedScrollX}
        pageWidth={tabViewWidth}
        enabled={swipeEnabled && !locked}
        style={{flex: 1}}
      >
        {children}
      </Pager>
      <SwipeBackGestureCapturer />
    </View>
  )
}
