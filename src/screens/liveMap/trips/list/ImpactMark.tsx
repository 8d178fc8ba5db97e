import {StyleSheet, View} from 'react-native'

import {Icon} from '@/icons/Icon'
import {sign} from '@/platform/accessibility/sign'
import {useTheme} from '@/themes/useTheme'

/** Marks a trip with a possible impact. */
export function ImpactMark() {
  const theme = useTheme()
  return (
    <View {...sign('Impact')} style={[styles.circle, {backgroundColor: theme['marker/impact']}]}>
      <Icon name="impact" size={20} color={theme['generic/white']} />
    </View>
  )
}

const styles = StyleSheet.create({
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
