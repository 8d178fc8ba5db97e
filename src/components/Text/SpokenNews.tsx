import {useEffect} from 'react'
import {AccessibilityInfo, Platform, StyleSheet} from 'react-native'

import {Text} from './Text'

const isWeb = Platform.OS === 'web'

/** Said by a screen reader whenever it changes, and seen by nobody. Phones do not read out what cannot be seen, and
 * browsers only what is written in a place that has been there before. */
export function SpokenNews({children}: {children: string | undefined}) {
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
