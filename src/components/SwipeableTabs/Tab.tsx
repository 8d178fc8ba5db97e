import {useContext, useState} from 'react'
import {StyleSheet} from 'react-native'
import {useAnimatedReaction} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {BorderlessButton, type PressableProps} from '@/components/Pressable/BorderlessButton'
import {RectButton} from '@/components/Pressable/RectButton'
import {isIOS} from '@/platform/device/operatingSystem'

import {TabIndexContext, useSwipeableTabsContext} from './context'
import {TAB_BAR_HEIGHT} from './TabBar'

interface TabProps extends Omit<PressableProps, 'onPress'> {
  /** Called once the pages have begun to move. */
  onPress?: () => void
}

/** A tab, which shows its page when it is pressed. */
export function Tab({onPress, style, ...props}: TabProps) {
  const index = useContext(TabIndexContext)
  const {locked, pagerRef} = useSwipeableTabsContext()
  const isActive = useIsActive(index)
  const Button = isIOS() ? BorderlessButton : RectButton
  return (
    <Button
      role="tab"
      aria-selected={isActive}
      disabled={locked}
      {...props}
      onPress={() => {
        pagerRef.current?.scrollToIndex(index)
        onPress?.()
      }}
      style={[styles.tab, style]}
    />
  )
}

/** For screen readers. Others see the underline. */
function useIsActive(index: number) {
  const {animatedActiveTabIndex} = useSwipeableTabsContext()
  const [isActive, setIsActive] = useState(() => animatedActiveTabIndex.get() === index)
  useAnimatedReaction(
    () => animatedActiveTabIndex.get() === index,
    (now, before) => {
      if (before !== null && now !== before) scheduleOnRN(setIsActive, now)
    },
    [index],
  )
  return isActive
}

const styles = StyleSheet.create({
  tab: {flex: 1, height: TAB_BAR_HEIGHT, alignItems: 'center', justifyContent: 'center'},
})
