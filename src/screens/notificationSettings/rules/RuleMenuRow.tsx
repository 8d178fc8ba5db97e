import {StyleSheet, View} from 'react-native'

import {openNotificationRule} from '@/components/NotificationRules/openNotificationRule'
import {LabelText} from '@/components/TableView/LabelText'
import {TableViewCellWithDisclosureIndicator} from '@/components/TableView/TableViewCellWithDisclosureIndicator'
import {Text} from '@/components/Text/Text'
import type {NameAboutVehicle} from '@/state/globalNavigationProps/inputs'

interface RuleMenuRowProps {
  vehicleId: string
  screen: NameAboutVehicle
  label: string
  /** The value of the setting; null while it is off. */
  value?: string | null
}

/** A row that opens one of several related settings. */
export const RuleMenuRow = ({label, screen, value, vehicleId}: RuleMenuRowProps) => (
  <TableViewCellWithDisclosureIndicator onPress={() => openNotificationRule(screen, vehicleId)}>
    <View style={styles.texts}>
      <LabelText>{label}</LabelText>
      {value !== undefined && <Text>{value ?? 'Not set'}</Text>}
    </View>
  </TableViewCellWithDisclosureIndicator>
)

const styles = StyleSheet.create({
  texts: {flexDirection: 'row', justifyContent: 'space-between', gap: 10},
})
