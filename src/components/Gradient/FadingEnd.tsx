import {LinearGradient} from 'expo-linear-gradient'
import {StyleSheet} from 'react-native'

/** The height of the fade. Scrolling content needs the same room below its last line. */
export const FADING_HEIGHT = 20

/** Fades out text that continues below the foot of a screen or card. Draw it over the edge of the foot, in the
 * foot's colour. */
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
