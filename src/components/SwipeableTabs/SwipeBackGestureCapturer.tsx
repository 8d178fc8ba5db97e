import {StyleSheet, View} from 'react-native'

/** Takes the touches at the left edge, so that a swipe from there goes back. */
export const SwipeBackGestureCapturer = () => <View style={styles.edge} />

const styles = StyleSheet.create({
  edge: {position: 'absolute', width: 20, height: '100%'},
})
