import {Keyboard} from 'react-native'

import {DateTimePicker} from '@/components/DateTimePicker/DateTimePicker'
import type {DateTimePickerProps} from '@/components/DateTimePicker/DateTimePicker.types'
import {Text} from '@/components/Text/Text'
import {now} from '@/platform/clock/clock'
import {type Moment, toDate} from '@/platform/dates/dates'
import {deviceInformation} from '@/platform/device/deviceInformation'
import {isIOS} from '@/platform/device/operatingSystem'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {CollapsibleTableViewCell} from './CollapsibleTableViewCell'
import {TableViewCell, type TableViewCellProps} from './TableViewCell'

export interface PickerCellProps extends TableViewCellProps {
  /** The current time by default. */
  value?: Moment
  /** Earlier days cannot be chosen. */
  earliest?: Date
  onChange: (date: Date) => void
  /** Toggled by the screen when the row is pressed, and set to false in `onDismiss`: see `useOpenPicker`. */
  shouldShow?: boolean
  onDismiss?: () => void
  shouldShowValueLabel?: boolean
}

interface TableViewCellWithPickerProps extends PickerCellProps, Pick<DateTimePickerProps, 'mode'> {
  formatValue: (value: Moment) => string
  /** The picker that opens below the row on iOS. */
  display?: 'wheel' | 'calendar'
}

/** Up to iOS 14, the wheel does not work in a collapsible row. */
const hasCompactPicker =
  isIOS() && Number.parseInt(String(deviceInformation.systemVersion), 10) <= 14

export function TableViewCellWithPicker({
  children,
  display = 'wheel',
  earliest,
  formatValue,
  mode,
  onChange,
  onDismiss,
  onPress,
  shouldShow = false,
  shouldShowValueLabel = true,
  value = now(),
  ...props
}: TableViewCellWithPickerProps) {
  const theme = useTheme()
  const picker = {mode, value: toDate(value), earliest, onChange, onDismiss} as const

  if (hasCompactPicker) {
    return (
      <TableViewCell onPress={onPress} {...props}>
        {children}
        <DateTimePicker {...picker} display="compact" />
      </TableViewCell>
    )
  }

  const isHighlighted = isIOS() && shouldShow
  const press =
    onPress &&
    (() => {
      // It would lie over the picker.
      Keyboard.dismiss()
      onPress()
    })
  const row = (
    <>
      {children}
      {shouldShowValueLabel && (
        <Text
          style={[
            {flex: 1, minWidth: '35%', textAlign: 'right'},
            isHighlighted && {color: theme['text/link'], fontFamily: fonts.helveticaNowBold},
          ]}
        >
          {formatValue(value)}
        </Text>
      )}
    </>
  )
  return isIOS() ? (
    <CollapsibleTableViewCell
      {...props}
      onPress={press}
      collapsed={!shouldShow}
      collapsibleComponent={<DateTimePicker {...picker} display={display} />}
    >
      {row}
    </CollapsibleTableViewCell>
  ) : (
    <>
      <TableViewCell onPress={press} {...props}>
        {row}
      </TableViewCell>
      {shouldShow && (
        <DateTimePicker {...picker} display={mode === 'date' ? 'calendar' : 'wheel'} />
      )}
    </>
  )
}
