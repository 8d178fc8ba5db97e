import {Children} from 'react'
import {StyleSheet, View, type ViewProps} from 'react-native'

import {TabIndexContext, useSwipeableTabsContext} from './context'
import {TabUnderline} from './TabUnderline'

export const TAB_BAR_HEIGHT = 50

/** The bar with the tabs, which share its width. */
export function TabBar({children, style, ...props}: ViewProps) {
  const {tabCount, tabViewWidth, titleLayouts} = useSwipeableTabsContext()
  if (tabViewWidth === undefined) return null
  // The layout of a removed tab is still in the map.
  const presentTitles = new Map([...titleLayouts].filter(([index]) => index < (tabCount ?? 0)))
  return (
    <View role="tablist" {...props} style={[styles.bar, {width: tabViewWidth}, style]}>
      {Children.toArray(children).map((tab, index) => (
        <TabIndexContext key={index} value={index}>
          {tab}
        </TabIndexContext>
      ))}
      {presentTitles.size === tabCount && (
        <TabUnderline titleLayouts={presentTitles} tabViewWidth={tabViewWidth} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {flexDirection: 'row', justifyContent: 'space-between', height: TAB_BAR_HEIGHT},
})
