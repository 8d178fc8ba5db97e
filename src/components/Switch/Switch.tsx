import {Switch as PlatformSwitch, StyleSheet, type SwitchProps} from 'react-native'

import {useTheme} from '@/themes/useTheme'

/** The platform's switch in the theme's colours. */
export function Switch({style, ...props}: SwitchProps) {
  const theme = useTheme()
  return (
    <PlatformSwitch
      trackColor={{
        true: theme['selectable/toggle/active'],
        false: theme['selectable/toggle/inactive'],
      }}
      ios_backgroundColor={theme['selectable/toggle/inactive']}
      thumbColor={theme['selectable/toggle/handle']}
      style={[styles.placedByParent, style]}
      {...props}
    />
  )
}

const styles = StyleSheet.create({
  // On iOS, React Native puts it at the beginning.
  placedByParent: {alignSelf: 'auto'},
})
