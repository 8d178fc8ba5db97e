import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

export const PICTURE_SIZE = 35

interface RowLabelProps {
  picture: ReactNode
  detail?: string
  children: string
}

export function RowLabel({children, detail, picture}: RowLabelProps) {
  const theme = useTheme()
  return (
    <View style={styles.label}>
      <View style={styles.picture}>{picture}</View>
      <View style={{flexShrink: 1}}>
        <Text>{children}</Text>
        {detail && <Text style={{fontSize: 12, color: theme['text/placeholder']}}>{detail}</Text>}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  label: {flexDirection: 'row', alignItems: 'center', gap: 10},
  picture: {borderRadius: 8, overflow: 'hidden'},
})
