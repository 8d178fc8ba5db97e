import {StyleSheet, View} from 'react-native'

import {Text, type TextProps} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

/** A value at the end of a row, which can be copied but not changed. */
export function TableViewCellDetailText({style, ...props}: TextProps) {
  const theme = useTheme()
  return (
    <View style={styles.end}>
      <Text
        selectable
        {...props}
        style={[styles.value, style ?? {color: theme['text/placeholder']}]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  end: {flex: 1, alignItems: 'flex-end', minWidth: '35%', paddingLeft: 10, paddingVertical: 8},
  value: {maxWidth: '100%', textAlign: 'right'},
})
