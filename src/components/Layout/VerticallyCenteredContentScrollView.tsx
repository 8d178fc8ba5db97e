import {type ScrollViewProps, StyleSheet} from 'react-native'
import {LegacyScrollView as ScrollView} from 'react-native-gesture-handler'

import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

/** Centres short content. Long content scrolls, and ends above the home indicator. */
export function VerticallyCenteredContentScrollView({
  contentContainerStyle,
  ...props
}: ScrollViewProps) {
  const {bottom} = useSafeAreaInsets()
  const {paddingBottom, paddingVertical, padding} = StyleSheet.flatten(contentContainerStyle) ?? {}
  const ownPadding = [paddingBottom, paddingVertical, padding].find(
    length => typeof length === 'number',
  )
  return (
    <ScrollView
      {...props}
      contentInsetAdjustmentBehavior="never"
      contentContainerStyle={[
        contentContainerStyle,
        styles.centred,
        {paddingBottom: bottom + (ownPadding ?? 0)},
      ]}
    />
  )
}

const styles = StyleSheet.create({
  centred: {flexGrow: 1, justifyContent: 'center'},
})
