import {render, screen} from '@testing-library/react'
import type {ComponentProps} from 'react'
import {Text} from 'react-native'
import {makeMutable} from 'react-native-reanimated'

import {SwipeableTabsContext} from './context'
import {TabBar} from './TabBar'

type Tabs = NonNullable<ComponentProps<typeof SwipeableTabsContext>['value']>

const bar = (tabCount: number, measured: number) => {
  const titleLayouts = new Map(
    Array.from({length: measured}, (_, index) => [index, {x: index * 100, width: 60}]),
  )
  const tabs: Tabs = {
    animatedScrollX: makeMutable(0),
    animatedActiveTabIndex: makeMutable(0),
    containerRef: {current: null},
    pagerRef: {current: null},
    tabTitles: new Map(),
    titleLayouts,
    setTitleLayout() {},
    tabCount,
    setTabCount() {},
    tabViewWidth: 390,
    swipeEnabled: true,
    locked: false,
  }
  return (
    <SwipeableTabsContext value={tabs}>
      <TabBar>
        {Array.from({length: tabCount}, (_, index) => (
          <Text key={index}>{index}</Text>
        ))}
      </TabBar>
    </SwipeableTabsContext>
  )
}

test.each([
  ['not before all titles are measured', 3, 2, false],
  ['once all titles are measured', 3, 3, true],
  ['also when a tab has gone away', 2, 3, true],
])('there is an underline %s', (_, tabCount, measured, hasUnderline) => {
  render(bar(tabCount, measured))
  expect(screen.getByRole('tablist').children).toHaveLength(tabCount + Number(hasUnderline))
})
