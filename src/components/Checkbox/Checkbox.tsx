import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {BorderlessButton, type PressableProps} from '@/components/Pressable/BorderlessButton'
import {chosenState} from '@/components/Pressable/chosenState'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

interface CheckboxProps extends Omit<PressableProps, 'children'> {
  isChecked: boolean
  label?: ReactNode
}

/** A box with its label. The caller holds the state and changes it on each press. */
export function Checkbox({isChecked, label, style, ...props}: CheckboxProps) {
  const theme = useTheme()
  return (
    <BorderlessButton {...chosenState(isChecked)} {...props} style={[styles.row, style]}>
      <View
        style={[
          styles.box,
          isChecked
            ? {backgroundColor: theme['selectable/default/selected'], borderColor: 'transparent'}
            : {
                backgroundColor: theme['selectable/radio/unselected'],
                borderColor: theme['selectable/radio/border'],
              },
        ]}
      >
        {isChecked && <Icon name="tick" color={theme['generic/white']} />}
      </View>
      {typeof label === 'string' && label ? <Text style={{flexShrink: 1}}>{label}</Text> : label}
    </BorderlessButton>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', minHeight: 50},
  box: {
    width: 20,
    height: 20,
    marginRight: 6,
    borderWidth: 1,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
