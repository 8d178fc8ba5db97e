import {formatDate} from '@/platform/dates/dates'

import {type PickerCellProps, TableViewCellWithPicker} from './TableViewCellWithPicker'

/** A row that shows a time of the day and lets the user pick another. The children are its label. */
export const TableViewCellWithTimePicker = (props: PickerCellProps) => (
  <TableViewCellWithPicker
    {...props}
    mode="time"
    formatValue={value => formatDate(value, 'time').toLowerCase()}
  />
)
