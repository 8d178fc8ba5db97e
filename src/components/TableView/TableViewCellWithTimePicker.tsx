import {formatDate} from '@/platform/dates/dates'

import {type PickerCellProps, TableViewCellWithPicker} from './TableViewCellWithPicker'

/** A row with a time of the day that the user can change. The children are its label. */
export const TableViewCellWithTimePicker = (props: PickerCellProps) => (
  <TableViewCellWithPicker
    {...props}
    mode="time"
    formatValue={value => formatDate(value, 'time').toLowerCase()}
  />
)
