import {LabelWithRequiredIndicator} from '@/components/Form/LabelWithRequiredIndicator'
import {TableViewCellWithDatePicker} from '@/components/TableView/TableViewCellWithDatePicker'
import type {PickerCellProps} from '@/components/TableView/TableViewCellWithPicker'

interface DateRowProps extends Omit<PickerCellProps, 'value' | 'onChange' | 'children'> {
  label: string
  isRequired?: boolean
  /** As the service sends it. */
  value: string
  onChange: (date: string) => void
}

export const DateRow = ({label, isRequired = false, onChange, ...props}: DateRowProps) => (
  <TableViewCellWithDatePicker {...props} onChange={date => onChange(date.toISOString())}>
    <LabelWithRequiredIndicator showRequiredIndicator={isRequired}>
      {label}
    </LabelWithRequiredIndicator>
  </TableViewCellWithDatePicker>
)
