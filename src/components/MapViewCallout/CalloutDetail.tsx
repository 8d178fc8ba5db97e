import {StyleSheet, type TextProps} from 'react-native'

import {Text} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'

interface CalloutDetailProps extends TextProps {
  /** Including its colon. */
  label: string
  children: string
}

/** A row in the callout of a trip event. */
export const CalloutDetail = ({children, label, style, ...props}: CalloutDetailProps) => (
  <Text selectable numberOfLines={2} {...props} style={[styles.row, style]}>
    <Text style={styles.label}>{label}</Text> {children}
  </Text>
)

const styles = StyleSheet.create({
  row: {fontSize: 12},
  label: {fontFamily: fonts.helveticaNowBold, fontSize: 12},
})
