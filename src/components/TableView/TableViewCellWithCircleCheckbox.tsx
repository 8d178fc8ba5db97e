import {View} from 'react-native'

import {CircleCheckbox} from '@/components/Checkbox/CircleCheckbox'
import {chosenState} from '@/components/Pressable/chosenState'

import {TableViewCell, type TableViewCellProps} from './TableViewCell'

interface TableViewCellWithCircleCheckboxProps extends TableViewCellProps {
  selected: boolean
}

/** A row that can be selected in a list. */
export const TableViewCellWithCircleCheckbox = ({
  children,
  selected,
  ...props
}: TableViewCellWithCircleCheckboxProps) => (
  <TableViewCell {...chosenState(selected)} {...props}>
    <View style={{flex: 1, paddingRight: 10}}>{children}</View>
    <CircleCheckbox selected={selected} />
  </TableViewCell>
)
