import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {column} from '@/components/Layout/column'
import {Text} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

interface MenuSectionProps {
  title?: string
  /** Rows, with a line between each two. */
  children: ReactNode
}

export function MenuSection({title, children}: MenuSectionProps) {
  const theme = useTheme()
  return (
    <View style={styles.section}>
      {title && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      <View style={[styles.rows, {backgroundColor: theme['border/primary']}]}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  section: {...column, paddingHorizontal: 20},
  title: {marginTop: 25, marginBottom: 10, fontSize: 16},
  // The lines are the gaps between the rows.
  rows: {gap: StyleSheet.hairlineWidth, borderRadius: 10, overflow: 'hidden'},
})
