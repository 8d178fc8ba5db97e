import {Children} from 'react'
import {Platform, StyleSheet, View, type ViewProps} from 'react-native'

import {TabIndexContext, useSwipeableTabsContext} from './context'
import {TabUnderline} from './TabUnderline'

export const TAB_BAR_HEIGHT = 50

/** In such a bar, VoiceOver says of each button that it is a tab, and how many there are. */
const roleOfBar: ViewProps =
  Platform.OS === 'ios' ? {accessibilityRole: 'tabbar', collapsable: false} : {role: 'tablist'}

/** The bar with the tabs, which share its width. */
export function TabBar({children, style, ...props}: ViewProps) {
  const {tabCount, tabViewWidth, titleLayouts} = useSwipeableTabsContext()
  if (tabViewWidth === undefined) return null
  // The layout of a removed tab is still in the map.
  const presentTitles = new Map([...titleLayouts].filter(([index]) => index < (tabCount ?? 0)))
  return (
    <View {...roleOfBar} {...props} style={[styles.bar, {width: tabViewWidth}, style]}>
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
