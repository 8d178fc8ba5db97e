import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {column} from '@/components/Layout/column'
import {BOTTOM_SHEET_BORDER_RADIUS} from '@/components/Sheet/borderRadius'
import {useTheme} from '@/themes/useTheme'

interface SheetSurfaceProps {
  color: 'surface/bottom-sheet' | 'surface/card-map'
  children: ReactNode
}

/** The background of a trips sheet. */
export function SheetSurface({color, children}: SheetSurfaceProps) {
  const theme = useTheme()
  return (
    <View style={[styles.surface, {backgroundColor: theme[color]}]}>
      <View style={styles.column}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  column: {flex: 1, ...column},
  surface: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: BOTTOM_SHEET_BORDER_RADIUS,
    borderTopRightRadius: BOTTOM_SHEET_BORDER_RADIUS,
  },
})
