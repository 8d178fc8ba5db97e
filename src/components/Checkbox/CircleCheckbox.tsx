import {StyleSheet, View, type ViewProps} from 'react-native'

import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

interface CircleCheckboxProps extends ViewProps {
  selected: boolean
}

/** Only shows whether something is selected: its row handles the press. */
export function CircleCheckbox({selected, style, ...props}: CircleCheckboxProps) {
  const theme = useTheme()
  return (
    <View
      {...props}
      style={[
        styles.circle,
        selected
          ? {
              backgroundColor: theme['selectable/default/selected'],
              borderColor: theme['selectable/default/selected'],
            }
          : {
              backgroundColor: theme['selectable/radio/unselected'],
              borderColor: theme['selectable/radio/border'],
            },
        style,
      ]}
    >
      {selected && <Icon name="tick" color={theme['generic/white']} />}
    </View>
  )
}

const styles = StyleSheet.create({
  circle: {
    width: 22,
    height: 22,
    borderRadius: 11,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
