import {View} from 'react-native'

import {Text, type TextProps} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

/** A value at the end of a row that can be read and copied but not changed. */
export function TableViewCellDetailText(props: TextProps) {
  const theme = useTheme()
  return (
    <View style={{flex: 1, alignItems: 'flex-end'}}>
      <Text selectable style={{color: theme['text/placeholder']}} {...props} />
    </View>
  )
}
