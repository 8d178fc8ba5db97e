import {StyleSheet, View, type ViewProps} from 'react-native'

import {useTheme} from '@/themes/useTheme'

/** The container of buttons that float over the map. */
export function RoundedContainerWithShadowView(props: ViewProps) {
  const theme = useTheme()
  return (
    <View
      style={[
        styles.rounded,
        styles.raised,
        {
          backgroundColor: theme['surface/segmented-controller'],
          borderColor: theme.deviceStatusBarBorder,
          shadowColor: theme['generic/black'],
        },
      ]}
    >
      <View {...props} style={[styles.rounded, styles.clipped, props.style]} />
    </View>
  )
}

const styles = StyleSheet.create({
  rounded: {borderRadius: 10},
  raised: {
    borderWidth: StyleSheet.hairlineWidth,
    shadowOffset: {width: 0, height: 1},
    shadowOpacity: 0.2,
    shadowRadius: 3,
  },
  clipped: {overflow: 'hidden'},
})
