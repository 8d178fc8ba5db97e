/*
 * Lays out one line of a card, with the label on the left and the value at the right edge.
 * Children take the place of the value unless they are null or undefined.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {SingleLineText} from '@/components/Text/SingleLineText'
import {Text} from '@/components/Text/Text'

interface CardRowProps {
  label: string
  /**
   * Tested for being falsy, so an empty string and 0 read "Not Provided", just as a missing value
   * does.
   */
  value?: string | number
  /** Replaces the value. */
  children?: ReactNode
}

/** A detail of the vehicle. */
export const CardRow = ({children, label, value}: CardRowProps) => (
  <View style={styles.row}>
    <Text>{label}</Text>
    <View style={styles.end}>
      {children ?? <SingleLineText selectable>{String(value || 'Not Provided')}</SingleLineText>}
    </View>
  </View>
)

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', minHeight: 40, gap: 15},
  end: {flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end'},
})
