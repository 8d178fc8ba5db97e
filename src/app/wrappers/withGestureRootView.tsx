import {StyleSheet} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'

import {createWrapper} from '@/navigation/wrappers/createWrapper'

/** Gestures work only inside this view, and every component that the host creates is a tree of its own. */
export const withGestureRootView = createWrapper('GestureRootViewContainer', ({children}) => (
  <GestureHandlerRootView style={styles.fill}>{children}</GestureHandlerRootView>
))

const styles = StyleSheet.create({fill: {flex: 1}})
