import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {type SharedValue, useAnimatedProps} from 'react-native-reanimated'

import {DecrementButton, IncrementButton} from '@/components/ArcSlider/StepButton'
import {AnimateableText} from '@/components/Text/AnimateableText'
import {Text} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface BandReadoutProps {
  color: string
  speed: SharedValue<number> | undefined
  unit: string
  onStep: (by: 1 | -1) => void
  style?: StyleProp<ViewStyle>
}

/** The speed at which the selected band begins. */
export function BandReadout({color, onStep, speed, style, unit}: BandReadoutProps) {
  const theme = useTheme()
  const text = useAnimatedProps(() => ({text: String(Math.round(speed?.get() ?? 0))}))
  return (
    <View style={[styles.row, style]}>
      <DecrementButton disabled={!speed} onPress={() => onStep(-1)} style={styles.button} />
      <View
        style={[styles.circle, {borderColor: color, backgroundColor: theme['background/modal']}]}
      >
        <AnimateableText animatedProps={text} style={styles.figure} />
        <Text style={{fontSize: 12}}>{unit}</Text>
      </View>
      <IncrementButton disabled={!speed} onPress={() => onStep(1)} style={styles.button} />
    </View>
  )
}

const SIZE = 80

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'center', zIndex: 1},
  // Shrinks only where the arc leaves too little room.
  button: {
    flexBasis: SIZE,
    flexShrink: 1,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  circle: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: 5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  figure: {
    fontFamily: fonts.helveticaNowBold,
    fontSize: 24,
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
  },
})
