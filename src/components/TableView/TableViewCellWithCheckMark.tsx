import {View} from 'react-native'

import {chosenState} from '@/components/Pressable/chosenState'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

import {TableViewCell, type TableViewCellProps} from './TableViewCell'

interface TableViewCellWithCheckMarkProps extends TableViewCellProps {
  selected: boolean
}

/** A choice in a list, with a check mark while it is selected. */
export function TableViewCellWithCheckMark({
  children,
  selected,
  ...props
}: TableViewCellWithCheckMarkProps) {
  const theme = useTheme()
  return (
    <TableViewCell {...chosenState(selected)} {...props}>
      <View style={{flex: 1, paddingRight: 10}}>{children}</View>
      {selected && <Icon name="tick" size={15} color={theme['text/interactive']} />}
    </TableViewCell>
  )
}
