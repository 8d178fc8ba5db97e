import {StyleSheet, View} from 'react-native'

import {createWrapper} from '@/navigation/wrappers/createWrapper'

/** In a browser, gestures work everywhere. */
export const withGestureRootView = createWrapper('GestureRootViewContainer', ({children}) => (
  <View style={styles.fill}>{children}</View>
))

const styles = StyleSheet.create({fill: {flex: 1}})
