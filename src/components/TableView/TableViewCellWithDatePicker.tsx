import {DateTimePicker} from '@/components/DateTimePicker/DateTimePicker'
import {Text} from '@/components/Text/Text'
import {now} from '@/platform/clock/clock'
import {formatDate, type Moment, toDate} from '@/platform/dates/dates'
import {deviceInformation} from '@/platform/device/deviceInformation'
import {isIOS} from '@/platform/device/operatingSystem'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {CollapsibleTableViewCell} from './CollapsibleTableViewCell'
import {TableViewCell, type TableViewCellProps} from './TableViewCell'

interface TableViewCellWithDatePickerProps extends TableViewCellProps {
  /** The present moment, unless it is given. */
  value?: Moment
  onChange: (date: Date) => void
  /** The screen turns it over when the row is pressed, and off in `onDismiss`. */
  shouldShow?: boolean
  onDismiss?: () => void
  shouldShowValueLabel?: boolean
}

/** Up to iOS 14 the wheel cannot stand in a row that opens. */
const hasCompactPicker =
  isIOS() && Number.parseInt(String(deviceInformation.systemVersion), 10) <= 14

/** A row that shows a date and lets the user pick another. The children are its label. */
export function TableViewCellWithDatePicker({
  children,
  onChange,
  onDismiss,
  onPress,
  shouldShow = false,
  shouldShowValueLabel = true,
  value = now(),
  ...props
}: TableViewCellWithDatePickerProps) {
  const theme = useTheme()
  const picker = {mode: 'date', value: toDate(value), onChange, onDismiss} as const

  if (hasCompactPicker) {
    return (
      <TableViewCell onPress={onPress} {...props}>
        {children}
        <DateTimePicker {...picker} display="compact" />
      </TableViewCell>
    )
  }

  const isHighlighted = isIOS() && shouldShow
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
          {formatDate(value, 'date')}
        </Text>
      )}
    </>
  )
  return isIOS() ? (
    <CollapsibleTableViewCell
      accessible={props.accessible}
      onPress={onPress}
      collapsed={!shouldShow}
      collapsibleComponent={<DateTimePicker {...picker} display="wheel" />}
    >
      {row}
    </CollapsibleTableViewCell>
  ) : (
    <>
      <TableViewCell onPress={onPress} {...props}>
        {row}
      </TableViewCell>
      {shouldShow && <DateTimePicker {...picker} display="calendar" />}
    </>
  )
}
