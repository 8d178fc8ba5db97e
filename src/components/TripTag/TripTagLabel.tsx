import {StyleSheet, View} from 'react-native'

import {LabelText} from '@/components/TableView/LabelText'
import {formatTagName, type TripTag} from '@/state/user/account'
import {useTheme} from '@/themes/useTheme'

/** The colour and name of a tag. */
export function TripTagLabel({tag}: {tag: TripTag}) {
  const theme = useTheme()
  return (
    <View style={styles.label}>
      <View
        style={[styles.dot, {backgroundColor: tag.color, borderColor: theme['border/primary']}]}
      />
      <LabelText numberOfLines={2}>{formatTagName(tag)}</LabelText>
    </View>
  )
}

const styles = StyleSheet.create({
  label: {flexDirection: 'row', alignItems: 'center', gap: 10},
  dot: {width: 30, height: 30, borderRadius: 15, borderWidth: 1},
})
