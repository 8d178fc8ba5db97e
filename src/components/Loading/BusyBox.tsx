import {StyleSheet, View} from 'react-native'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import {useTheme} from '@/themes/useTheme'

/** The spinner over a screen that cannot be used at the moment. */
export function BusyBox() {
  const theme = useTheme()
  return (
    <View style={[styles.box, {backgroundColor: `${theme['generic/black']}80`}]}>
      <ActivityIndicator size="large" color={theme['generic/white']} />
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    width: 75,
    height: 75,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
