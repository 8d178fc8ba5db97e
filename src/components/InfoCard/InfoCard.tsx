import type {ReactNode} from 'react'
import {StyleSheet, View, type ViewProps} from 'react-native'

import {Text, type TextProps} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface InfoCardProps extends ViewProps {
  title: string
  children?: ReactNode
}

/** A card with a title and a group of figures. */
export function InfoCard({title, children, style, ...props}: InfoCardProps) {
  const theme = useTheme()
  return (
    <View {...props} style={[styles.card, {backgroundColor: theme['surface/card']}, style]}>
      <View style={styles.content}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {children}
      </View>
    </View>
  )
}

export function InfoCardDivider(props: ViewProps) {
  const theme = useTheme()
  return <View {...props} style={[{backgroundColor: theme['border/primary']}, styles.divider]} />
}

export const InfoCardLabelText = ({style, ...props}: TextProps) => (
  <Text {...props} style={[styles.label, style]} />
)

export const InfoCardValueText = ({style, ...props}: TextProps) => (
  <Text {...props} style={[styles.value, style]} />
)

const styles = StyleSheet.create({
  card: {margin: 10, borderRadius: 15, boxShadow: '0 1px 4px #00000026'},
  content: {paddingHorizontal: 15, paddingBottom: 5, borderRadius: 15, overflow: 'hidden'},
  title: {paddingVertical: 12, fontFamily: fonts.helveticaNowBold, fontSize: 18},
  divider: {height: StyleSheet.hairlineWidth},
  label: {fontSize: 12},
  value: {fontFamily: fonts.helveticaNowBold, fontSize: 12},
})
