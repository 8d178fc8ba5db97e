import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {
  type SharedValue,
  scrollTo,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedScrollHandler,
} from 'react-native-reanimated'

import {column} from '@/components/Layout/column'
import {TAB_BAR_HEIGHT} from '@/components/SwipeableTabs/TabBar'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {useTheme} from '@/themes/useTheme'

interface CollapsingPageProps {
  index: number
  animatedActiveTabIndex: SharedValue<number>
  /** The scroll position of the page in front. */
  position: SharedValue<number>
  /** By how much the header collapses. */
  travel: number
  children: ReactNode
}

/** A page below a header that all tabs share. The other pages scroll along until the header is collapsed, so
 * that it does not jump when the user changes the tab. */
export function CollapsingPage({
  animatedActiveTabIndex,
  children,
  index,
  position,
  travel,
}: CollapsingPageProps) {
  const theme = useTheme()
  const {bottom} = useSafeAreaInsets()
  const {occupiableScreenHeight, screenTopOffset} = useNavigationConstants()
  const page = useAnimatedRef<Animated.ScrollView>()
  const onScroll = useAnimatedScrollHandler(({contentOffset}) => {
    if (animatedActiveTabIndex.get() === index) position.set(contentOffset.y)
  })
  useAnimatedReaction(
    () => position.get(),
    (now, before) => {
      const isMoving = now < travel || (before ?? 0) < travel
      if (!isMoving || animatedActiveTabIndex.get() === index) return
      scrollTo(page, 0, Math.min(now, travel), false)
    },
    [index, travel],
  )
  return (
    <Animated.ScrollView
      ref={page}
      onScroll={onScroll}
      scrollEventThrottle={16}
      contentContainerStyle={{
        // Even a short page can be scrolled until the header is collapsed.
        minHeight: occupiableScreenHeight - screenTopOffset - TAB_BAR_HEIGHT + travel,
        paddingTop: travel,
        paddingBottom: bottom,
      }}
    >
      <View style={styles.column}>
        <View style={[styles.card, {backgroundColor: theme['surface/card']}]}>{children}</View>
      </View>
    </Animated.ScrollView>
  )
}

const styles = StyleSheet.create({
  column: {...column, padding: 20},
  card: {padding: 20, borderRadius: 16, boxShadow: '0 2px 4px #00000033'},
})
