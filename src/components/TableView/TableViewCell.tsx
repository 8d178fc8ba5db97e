import {TinyColor} from '@ctrl/tinycolor'
import {Children, type ReactNode, useContext, useId, useMemo} from 'react'
import {type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle} from 'react-native'

import {RectButton} from '@/components/Pressable/RectButton'
import {textOf} from '@/platform/text/textOf'
import {ThemeNameContext, useTheme} from '@/themes/useTheme'

import {TableViewCellContext} from './cellContext'

export interface TableViewCellProps extends ViewProps {
  children?: ReactNode
  /** Makes the whole row pressable. Controls inside it handle their own touches; set `accessible` to false when
   * there are any, because a screen reader treats a button as one element without content. */
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  backgroundColor?: string | false
}

/** One row of a table: its children side by side, and a line below them. */
export function TableViewCell({
  accessible,
  backgroundColor,
  children,
  onPress,
  style,
  ...props
}: TableViewCellProps) {
  const labelId = useId()
  const label = Children.toArray(children).map(textOf).find(Boolean) ?? ''
  const context = useMemo(() => ({labelId, label}), [labelId, label])
  const theme = useTheme()
  const themeName = useContext(ThemeNameContext)
  // The dark theme's white text would be unreadable on an amber row.
  const isPaintedLight = backgroundColor ? new TinyColor(backgroundColor).isLight() : false
  const cellStyle = [
    styles.cell,
    {backgroundColor: theme['surface/cell'], borderColor: theme['border/primary']},
    style,
    backgroundColor ? {backgroundColor} : undefined,
  ]
  return (
    <ThemeNameContext value={isPaintedLight ? 'quorvel-light' : themeName}>
      <TableViewCellContext value={context}>
        {onPress ? (
          <RectButton
            accessible={accessible}
            role={accessible === false ? 'none' : 'button'}
            tabIndex={accessible === false ? -1 : 0}
            {...props}
            onPress={event => {
              if (!isOnControl(event)) onPress()
            }}
            style={cellStyle}
          >
            {children}
          </RectButton>
        ) : (
          <View {...props} accessible={accessible} style={cellStyle}>
            {children}
          </View>
        )}
      </TableViewCellContext>
    </ThemeNameContext>
  )
}

/** A browser also sends a click on an input or switch to the enclosing row. */
const isOnControl = ({target}: {target: unknown}) =>
  typeof HTMLInputElement !== 'undefined' &&
  (target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement)

const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    // As high as a row with an input.
    minHeight: 50 + StyleSheet.hairlineWidth,
    paddingHorizontal: 15,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
})
