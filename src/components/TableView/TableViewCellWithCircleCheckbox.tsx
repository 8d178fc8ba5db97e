import {View} from 'react-native'

import {CircleCheckbox} from '@/components/Checkbox/CircleCheckbox'

import {TableViewCell, type TableViewCellProps} from './TableViewCell'

interface TableViewCellWithCircleCheckboxProps extends TableViewCellProps {
  selected: boolean
}

/** A row that is picked from a list. */
export const TableViewCellWithCircleCheckbox = ({
  children,
  selected,
  ...props
}: TableViewCellWithCircleCheckboxProps) => (
  <TableViewCell aria-pressed={selected} {...props}>
    <View style={{flex: 1}}>{children}</View>
    <CircleCheckbox selected={selected} />
  </TableViewCell>
)
