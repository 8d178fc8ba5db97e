import {View} from 'react-native'

import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

import {TableViewCell, type TableViewCellProps} from './TableViewCell'

/** A row that opens another screen. */
export function TableViewCellWithDisclosureIndicator({children, ...props}: TableViewCellProps) {
  const theme = useTheme()
  return (
    <TableViewCell {...props}>
      <View style={{flex: 1, marginRight: 8}}>{children}</View>
      <Icon name="disclosure" color={theme['icon/alerts']} />
    </TableViewCell>
  )
}
