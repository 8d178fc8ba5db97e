import {StyleSheet, View} from 'react-native'

import {PlatformText} from '@/components/Text/PlatformText'
import {fonts} from '@/themes/fontFamilies'

/** The application's name as its mark, 100 by 21.7 points. */
export const Wordmark = ({color}: {color: string}) => (
  <View role="img" aria-label="Quorvel" style={styles.mark}>
    <PlatformText maxFontSizeMultiplier={1} style={[styles.letters, {color}]}>
      quorvel
    </PlatformText>
  </View>
)

const styles = StyleSheet.create({
  mark: {width: 100, height: 21.7, alignItems: 'center', justifyContent: 'center'},
  letters: {
    fontFamily: fonts.helveticaNowBold,
    fontSize: 25,
    lineHeight: 25,
    letterSpacing: -0.6,
    userSelect: 'none',
  },
})
