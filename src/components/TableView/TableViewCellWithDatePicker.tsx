import {type DateFormat, formatDate} from '@/platform/dates/dates'

import {type PickerCellProps, TableViewCellWithPicker} from './TableViewCellWithPicker'

interface TableViewCellWithDatePickerProps extends PickerCellProps {
  format?: DateFormat
  /** The picker that opens below the row on iOS. */
  display?: 'wheel' | 'calendar'
}

/** A row with a date that the user can change. The children are its label. */
export const TableViewCellWithDatePicker = ({
  format = 'date',
  ...props
}: TableViewCellWithDatePickerProps) => (
  <TableViewCellWithPicker
    {...props}
    mode="date"
    formatValue={value => formatDate(value, format)}
  />
)
