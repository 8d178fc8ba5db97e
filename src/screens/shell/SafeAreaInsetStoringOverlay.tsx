import {StyleSheet} from 'react-native'

import {SafeAreaStoringComponent} from '@/navigation/wrappers/withSafeAreaProvider'
import {SafeAreaProvider} from '@/platform/safeArea/safeArea'

/** Measures the window's insets before the first screen exists. */
export const SafeAreaInsetStoringOverlay = () => (
  <SafeAreaProvider style={styles.untouchable}>
    <SafeAreaStoringComponent />
  </SafeAreaProvider>
)
SafeAreaInsetStoringOverlay.navigationOptions = {
  layout: {componentBackgroundColor: 'transparent'},
  overlay: {interceptTouchOutside: false},
}

const styles = StyleSheet.create({untouchable: {pointerEvents: 'none'}})
