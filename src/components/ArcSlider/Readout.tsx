import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {type SharedValue, useAnimatedProps} from 'react-native-reanimated'

import {AnimateableText} from '@/components/Text/AnimateableText'
import {Text} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'

import {ARC_STROKE_WIDTH} from './arc'
import {useArcWidth} from './arcWidth'
import {DecrementButton, IncrementButton} from './StepButton'

interface ReadoutProps {
  /** Follows the handles. */
  figure: Pick<SharedValue<string>, 'get'>
  caption: string
  /** Puts a minus and a plus beside the figure. */
  onStep?: (by: 1 | -1) => void
  style?: StyleProp<ViewStyle>
}

const MARGINS = 8
const MAX_WIDTH = 230

/** What an arc slider is set to, in large figures within the arc. */
export function Readout({caption, figure, onStep, style}: ReadoutProps) {
  const text = useAnimatedProps(() => ({text: figure.get()}))
  const room = useArcWidth() - 2 * ARC_STROKE_WIDTH
  return (
    <View style={[styles.row, {width: Math.min(MAX_WIDTH, room - MARGINS)}, style]}>
      {onStep && <DecrementButton onPress={() => onStep(-1)} />}
      <View style={styles.readout}>
        <AnimateableText animatedProps={text} style={styles.figure} />
        <Text style={styles.caption}>{caption}</Text>
      </View>
      {onStep && <IncrementButton onPress={() => onStep(1)} />}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
  },
  // Whatever the figure, a button that is held stays under the finger.
  readout: {flex: 1, alignItems: 'center'},
  figure: {
    fontFamily: fonts.helveticaNowBold,
    fontSize: 35,
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
  },
  caption: {fontFamily: fonts.helveticaNowBold},
})
