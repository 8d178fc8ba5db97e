import {StyleSheet} from 'react-native'

import {SafeAreaProvider} from '@/platform/safeArea/safeArea'

import {SafeAreaStoringComponent} from '../wrappers/withSafeAreaProvider'

/** Measures the edges of the window before any screen is there to do it. */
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
