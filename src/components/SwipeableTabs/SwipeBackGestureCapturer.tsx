import {StyleSheet, View} from 'react-native'

/** Keeps the touches at the left edge from what lies below, so that a swipe from there goes back. */
export const SwipeBackGestureCapturer = () => <View style={styles.edge} />

const styles = StyleSheet.create({
  edge: {position: 'absolute', width: 20, height: '100%'},
})
