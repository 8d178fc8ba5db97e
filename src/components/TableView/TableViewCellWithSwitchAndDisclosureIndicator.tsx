import {View} from 'react-native'

import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

import {TableViewCellWithSwitch, type TableViewCellWithSwitchProps} from './TableViewCellWithSwitch'

/** A row that opens an editor when it is pressed, with a switch that turns the item on and off directly. */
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
