import {StyleSheet, View, type ViewProps} from 'react-native'

import {useTheme} from '@/themes/useTheme'

/** A group of rows. */
export function TableView({style, ...props}: ViewProps) {
  const theme = useTheme()
  return (
    <View
      {...props}
      style={[
        styles.table,
        {backgroundColor: theme['surface/cell'], borderColor: theme['border/primary']},
        style,
      ]}
    />
  )
}

const styles = StyleSheet.create({
  table: {borderTopWidth: StyleSheet.hairlineWidth},
})
