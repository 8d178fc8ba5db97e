import {useState} from 'react'
import {View} from 'react-native'

import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewCellDetailText} from '@/components/TableView/TableViewCellDetailText'
import {TableViewCellWithCircleCheckbox} from '@/components/TableView/TableViewCellWithCircleCheckbox'
import {TableViewCellWithDisclosureIndicator} from '@/components/TableView/TableViewCellWithDisclosureIndicator'
import {TableViewCellWithSwitch} from '@/components/TableView/TableViewCellWithSwitch'
import {TableViewCellWithSwitchAndDisclosureIndicator} from '@/components/TableView/TableViewCellWithSwitchAndDisclosureIndicator'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {useTheme} from '@/themes/useTheme'

export function TableExhibit() {
  const theme = useTheme()
  const [isOn, setIsOn] = useState(true)
  const [opened, setOpened] = useState(0)
  const open = () => setOpened(opened + 1)
  return (
    <View style={{marginHorizontal: -20}}>
      <TableViewHeading>Account</TableViewHeading>
      <TableView>
        <TableViewCell>
          <LabelText>Email</LabelText>
          <TableViewCellDetailText>ana@example.com</TableViewCellDetailText>
        </TableViewCell>
        <TableViewCellWithDisclosureIndicator onPress={open}>
          <LabelText>Geo-Zones, opened {opened} times</LabelText>
        </TableViewCellWithDisclosureIndicator>
        <TableViewCellWithSwitch value={isOn} onValueChange={setIsOn}>
          <LabelText>Hard Braking</LabelText>
        </TableViewCellWithSwitch>
        <TableViewCellWithSwitch loading value={isOn} onValueChange={setIsOn}>
          <LabelText>Idling</LabelText>
        </TableViewCellWithSwitch>
        <TableViewCellWithSwitchAndDisclosureIndicator
          value={isOn}
          onValueChange={setIsOn}
          onPress={open}
        >
          <LabelText>Curfew</LabelText>
        </TableViewCellWithSwitchAndDisclosureIndicator>
        <TableViewCellWithCircleCheckbox selected={isOn} onPress={() => setIsOn(!isOn)}>
          <LabelText>The red truck</LabelText>
        </TableViewCellWithCircleCheckbox>
        <TableViewCell backgroundColor={theme['generic/amber']}>
          <LabelText>Odometer</LabelText>
        </TableViewCell>
      </TableView>
    </View>
  )
}
