import type {Ref} from 'react'
import {
  ScrollView,
  type ScrollViewInstance,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native'

import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

interface PageProps extends ScrollViewProps {
  ref?: Ref<ScrollViewInstance>
}

/** What fills a screen down to its lower edge, and scrolls. */
export const Page = ({contentContainerStyle, ...props}: PageProps) => (
  <ScrollView {...props} contentContainerStyle={usePageStyle(contentContainerStyle)} />
)

/** The style of the content of a list that fills a screen like a `Page`. With too little padding of its own, it ends
 * just above an iPhone's home indicator. iOS's `contentInsetAdjustmentBehavior` would leave the foot of a page that
 * fits under it. */
export function usePageStyle(style?: StyleProp<ViewStyle>): StyleProp<ViewStyle> {
  const {bottom} = useSafeAreaInsets()
  const {padding, paddingVertical, paddingBottom} = StyleSheet.flatten(style) ?? {}
  const own = paddingBottom ?? paddingVertical ?? padding
  return [style, {paddingBottom: Math.max(bottom, typeof own === 'number' ? own : 0)}]
}
