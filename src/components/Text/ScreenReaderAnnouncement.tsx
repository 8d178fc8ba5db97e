import {useEffect} from 'react'
import {AccessibilityInfo, Platform, StyleSheet} from 'react-native'

import {Text} from './Text'

const isWeb = Platform.OS === 'web'

/** A text for screen readers only, which they read whenever it changes. Phones do not read invisible text, and
 * browsers only read changes of an element that already exists. */
export function ScreenReaderAnnouncement({children}: {children: string | undefined}) {
  useEffect(() => {
    if (children) AccessibilityInfo.announceForAccessibility(children)
  }, [children])
  return (
    isWeb && (
      <Text aria-live="polite" style={styles.unseen}>
        {children}
      </Text>
    )
  )
}

const styles = StyleSheet.create({
  unseen: {position: 'absolute', width: 1, height: 1, opacity: 0, overflow: 'hidden'},
})
