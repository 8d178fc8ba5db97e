import {Switch as PlatformSwitch, StyleSheet, type SwitchProps} from 'react-native'

import {useTheme} from '@/themes/useTheme'

/** The platform's switch in the theme's colours. */
export function Switch({style, ...props}: SwitchProps) {
  const theme = useTheme()
  // In the dark theme, the track of a switch that is off would have the colour of the row.
  const off =
    theme[
      theme['appearance/default'] === 'dark' ? 'control/handle-line' : 'selectable/toggle/inactive'
    ]
  return (
    <PlatformSwitch
      trackColor={{
        true: theme['selectable/toggle/active'],
        false: off,
      }}
      ios_backgroundColor={off}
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
