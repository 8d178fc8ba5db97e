import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {RectButton} from '@/components/Pressable/RectButton'
import {Text, type TextProps} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

interface PressableRowProps {
  icon: ReactNode
  /** Whether a press opens something outside the application. */
  leadsOutside?: boolean
  /** Shown at the end of the row. */
  value?: string
  onPress: () => void
  /** One below the other. */
  children: ReactNode
}

export function PressableRow({icon, leadsOutside, value, onPress, children}: PressableRowProps) {
  const theme = useTheme()
  return (
    <RectButton onPress={onPress} style={[rowStyles.row, {backgroundColor: theme['surface/card']}]}>
      <View style={rowStyles.icon}>{icon}</View>
      <View style={rowStyles.texts}>{children}</View>
      {value && <Text style={{color: theme['text/side-menu']}}> {value}</Text>}
      {leadsOutside ? (
        <Icon name="outside" size={15} lineWidth={1.5} color={theme['text/body']} />
      ) : (
        <View style={styles.disclosure}>
          <Icon name="disclosure" size={8} color={theme['text/body']} />
        </View>
      )}
    </RectButton>
  )
}

interface MenuRowProps extends Omit<PressableRowProps, 'children'> {
  title: string
  subtitle?: string
}

export const MenuRow = ({title, subtitle, ...props}: MenuRowProps) => (
  <PressableRow {...props}>
    <Text>{title}</Text>
    {subtitle && <RowSubtitle>{subtitle}</RowSubtitle>}
  </PressableRow>
)

export function RowSubtitle(props: TextProps) {
  const theme = useTheme()
  return <Text {...props} style={{marginTop: 3, fontSize: 12, color: theme['text/side-menu']}} />
}

export const rowStyles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 50, padding: 15},
  icon: {width: 30, alignItems: 'center'},
  texts: {flex: 1},
})

const styles = StyleSheet.create({
  disclosure: {width: 15, alignItems: 'center'},
})
