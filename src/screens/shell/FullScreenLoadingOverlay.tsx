import {StyleSheet} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'

import {BusyBox} from '@/components/Loading/BusyBox'

/** Covers the application while a request runs that nothing may interfere with. Use it through
 * `useBusyOverlay`. */
export function FullScreenLoadingOverlay() {
  return (
    <GestureHandlerRootView style={styles.screen}>
      <BusyBox />
    </GestureHandlerRootView>
  )
}
FullScreenLoadingOverlay.navigationOptions = {
  name: 'Please Wait',
  layout: {componentBackgroundColor: 'transparent'},
}

const styles = StyleSheet.create({
  screen: {flex: 1, alignItems: 'center', justifyContent: 'center'},
})
