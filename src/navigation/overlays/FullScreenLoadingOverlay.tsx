import {ActivityIndicator, StyleSheet, View} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'

import {useTheme} from '@/themes/useTheme'

/** Covers the application while a request runs that nothing may interfere with. */
export function FullScreenLoadingOverlay() {
  const theme = useTheme()
  return (
    <GestureHandlerRootView style={styles.screen}>
      <View style={[styles.box, {backgroundColor: `${theme['generic/black']}80`}]}>
        <ActivityIndicator size="large" color={theme['generic/white']} aria-label="Loading" />
      </View>
    </GestureHandlerRootView>
  )
}
FullScreenLoadingOverlay.navigationOptions = {layout: {componentBackgroundColor: 'transparent'}}

const styles = StyleSheet.create({
  screen: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  box: {
    width: 75,
    height: 75,
    borderRadius: 10,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
})
