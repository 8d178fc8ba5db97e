import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {type SharedValue, useAnimatedProps} from 'react-native-reanimated'

import {AnimateableText} from '@/components/Text/AnimateableText'
import {Text} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'

import {ARC_STROKE_WIDTH} from './arc'
import {useArcWidth} from './arcWidth'
import {DecrementButton, IncrementButton} from './StepButton'

interface ReadoutProps {
  /** The text of the value, which follows the handles. */
  figure: Pick<SharedValue<string>, 'get'>
  caption: string
  /** Adds a minus and a plus button beside the value. */
  onStep?: (by: 1 | -1) => void
  style?: StyleProp<ViewStyle>
}

const MARGINS = 8
const MAX_WIDTH = 230

/** The value of an arc slider, in large type within the arc. */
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
  // The buttons keep their place while the text changes its width, so that a held one stays under the finger.
  readout: {flex: 1, alignItems: 'center'},
  figure: {
    fontFamily: fonts.helveticaNowBold,
    fontSize: 35,
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
  },
  caption: {fontFamily: fonts.helveticaNowBold},
})
