import {StyleSheet, View} from 'react-native'

import {LabelWithRequiredIndicator} from '@/components/Form/LabelWithRequiredIndicator'
import {TableViewCellWithDisclosureIndicator} from '@/components/TableView/TableViewCellWithDisclosureIndicator'
import {Text} from '@/components/Text/Text'

interface ChoiceRowProps {
  label: string
  isRequired?: boolean
  value: string
  onPress: () => void
}

/** A row that opens a screen to select the value. */
export const ChoiceRow = ({label, isRequired = false, value, onPress}: ChoiceRowProps) => (
  <TableViewCellWithDisclosureIndicator onPress={onPress}>
    <View style={styles.texts}>
      <LabelWithRequiredIndicator showRequiredIndicator={isRequired}>
        {label}
      </LabelWithRequiredIndicator>
      <Text style={styles.value}>{value}</Text>
    </View>
  </TableViewCellWithDisclosureIndicator>
)

const styles = StyleSheet.create({
  texts: {flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 8},
  value: {flex: 1, textAlign: 'right'},
})
