import {LinearGradient} from 'expo-linear-gradient'
import {StyleSheet} from 'react-native'

/** Of the fade. What scrolls needs as much room below its last line. */
export const FADING_HEIGHT = 20

/** Has a text fade away where it goes on below what stands at the foot of a screen or card: it is drawn over the edge
 * of that, in its colour. */
export const FadingEnd = ({color}: {color: string}) => (
  <LinearGradient colors={[`${color}00`, color]} style={styles.fade} />
)

const styles = StyleSheet.create({
  fade: {
    position: 'absolute',
    top: -FADING_HEIGHT,
    left: 0,
    right: 0,
    height: FADING_HEIGHT,
    pointerEvents: 'none',
  },
})
