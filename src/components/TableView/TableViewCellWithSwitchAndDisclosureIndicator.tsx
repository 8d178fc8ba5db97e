import {View} from 'react-native'

import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

import {TableViewCellWithSwitch, type TableViewCellWithSwitchProps} from './TableViewCellWithSwitch'

/** A row whose press opens an editor, while its switch turns the thing on and off at once. */
export function TableViewCellWithSwitchAndDisclosureIndicator(
  props: Omit<TableViewCellWithSwitchProps, 'trailing'>,
) {
  const theme = useTheme()
  return (
    <TableViewCellWithSwitch
      {...props}
      trailing={
        <View style={{marginLeft: 10}}>
          <Icon name="disclosure" color={theme['text/body-2']} />
        </View>
      }
    />
  )
}
