import {StyleSheet, View} from 'react-native'

import {LabelText} from '@/components/TableView/LabelText'
import {TableViewCellWithDisclosureIndicator} from '@/components/TableView/TableViewCellWithDisclosureIndicator'
import {Text} from '@/components/Text/Text'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useTransparentTopBarOptions} from '@/navigation/options/transparentTopBar'
import {screen} from '@/navigation/rootLayout'

interface DeviceCellProps {
  vehicleId: string
  imei: string | undefined
}

/** The vehicle's device, with a button to replace it. */
export function DeviceCell({imei, vehicleId}: DeviceCellProps) {
  const options = useTransparentTopBarOptions()
  return (
    <TableViewCellWithDisclosureIndicator
      onPress={() =>
        void ThrottleNavigation.showModal({
          stack: {children: [screen('AssociateImeiScreen', {vehicleId}, options)]},
        })
      }
    >
      <View style={styles.row}>
        <LabelText>IMEI</LabelText>
        <Text>{imei || 'Not Assigned'}</Text>
      </View>
    </TableViewCellWithDisclosureIndicator>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
})
