import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import {useIsLasting} from '@/components/Loading/useIsLasting'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Switch} from '@/components/Switch/Switch'
import {outOfReach} from '@/platform/accessibility/outOfReach'
import {textOf} from '@/platform/text/textOf'
import {useTheme} from '@/themes/useTheme'

import {TableViewCell, type TableViewCellProps} from './TableViewCell'

export interface TableViewCellWithSwitchProps extends TableViewCellProps {
  value: boolean
  onValueChange: (value: boolean) => void
  /** Shows a spinner instead of the switch. */
  loading?: boolean
  /** Drawn after the switch. */
  trailing?: ReactNode
}

/** A row with a switch. Its text is the switch's label, unless the switch has its own. */
export function TableViewCellWithSwitch({
  accessibilityLabel,
  children,
  loading: isLoading = false,
  onPress,
  onValueChange,
  trailing,
  value,
  ...props
}: TableViewCellWithSwitchProps) {
  const theme = useTheme()
  const loading = useIsLasting(isLoading)
  const label = accessibilityLabel ?? textOf(children)
  return (
    <TableViewCell {...props} onPress={onPress} accessible={false}>
      {onPress ? (
        <BorderlessButton onPress={onPress} style={styles.leading}>
          {children}
        </BorderlessButton>
      ) : (
        <View style={styles.leading}>{children}</View>
      )}
      <View>
        <View {...(loading && outOfReach)} style={{opacity: loading ? 0 : 1}}>
          <Switch
            accessibilityLabel={label}
            disabled={loading}
            value={value}
            onValueChange={onValueChange}
          />
        </View>
        {loading && (
          <View style={[StyleSheet.absoluteFill, styles.spinner]}>
            <ActivityIndicator color={theme['text/body']} />
          </View>
        )}
      </View>
      {trailing}
    </TableViewCell>
  )
}

const styles = StyleSheet.create({
  leading: {flex: 1, justifyContent: 'center', paddingRight: 10},
  spinner: {alignItems: 'center', justifyContent: 'center'},
})
