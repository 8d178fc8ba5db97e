import {StyleSheet, View} from 'react-native'

import {TextButton} from '@/components/Button/TextButton'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {chosenState} from '@/components/Pressable/chosenState'
import {LabelText} from '@/components/TableView/LabelText'
import {TableViewCellWithCheckMark} from '@/components/TableView/TableViewCellWithCheckMark'

interface CompanyRowProps {
  name: string
  isSelected: boolean
  onPress: () => void
  /** For a company that the user has added. */
  onDelete?: () => void
}

export const CompanyRow = ({name, isSelected, onPress, onDelete}: CompanyRowProps) => (
  <TableViewCellWithCheckMark
    selected={isSelected}
    onPress={onPress}
    accessible={!onDelete}
    style={{paddingVertical: 8}}
  >
    {onDelete ? (
      <View style={styles.own}>
        <BorderlessButton {...chosenState(isSelected)} onPress={onPress} style={{flexShrink: 1}}>
          <LabelText>{name}</LabelText>
        </BorderlessButton>
        <TextButton aria-label={`Delete ${name}`} onPress={onDelete}>
          Delete
        </TextButton>
      </View>
    ) : (
      <LabelText>{name}</LabelText>
    )}
  </TableViewCellWithCheckMark>
)

const styles = StyleSheet.create({
  own: {flexDirection: 'row', alignItems: 'center', gap: 20},
})
