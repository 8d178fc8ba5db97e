import {StyleSheet, TextInput, type TextInputProps, View} from 'react-native'
import Animated from 'react-native-reanimated'

import {MAX_FONT_SCALE} from '@/platform/text/PlatformText'
import {useTheme} from '@/themes/useTheme'

import type {AnimateableTextProps} from './AnimateableText.types'
import {textStyles} from './Text'

/** On a phone, only the text of an input can be changed from an animation. */
const AnimatedInput = Animated.createAnimatedComponent(
  // An input takes its initial text from another property.
  ({text, ...props}: TextInputProps & {text?: string}) => (
    <TextInput defaultValue={text} {...props} />
  ),
)

/** A text whose content an animation changes without a render. */
export function AnimateableText({label, style, ...props}: AnimateableTextProps) {
  const theme = useTheme()
  return (
    // On Android an input keeps every touch from what it lies on, whatever it is told itself.
    <View style={styles.untouched}>
      <AnimatedInput
        accessibilityLabel={label}
        aria-hidden={!label}
        editable={false}
        underlineColorAndroid="transparent"
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        {...props}
        style={[textStyles.base, styles.bare, {color: theme['text/body']}, style]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  // The input is measured with the previous text, and would cut off a longer one: so it takes the full width.
  untouched: {alignSelf: 'stretch', pointerEvents: 'none'},
  bare: {padding: 0},
})
