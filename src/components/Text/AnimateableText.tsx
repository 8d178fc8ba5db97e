import {StyleSheet, TextInput, type TextInputProps} from 'react-native'
import Animated from 'react-native-reanimated'
import {MAX_FONT_SCALE} from '@/platform/text/PlatformText'
import {useTheme} from '@/themes/useTheme'
import type {AnimateableTextProps} from './AnimateableText.types'
import {textStyles} from './Text'

/** An input's text is the only one that the rendering thread can set on a phone. */
const AnimatedInput = Animated.createAnimatedComponent(
  // An input takes its first text under another name only.
  ({text, ...props}: TextInputProps & {text?: string}) => (
    <TextInput defaultValue={text} {...props} />
  ),
)

/** Text whose content an animation sets without redrawing the component. */
export function AnimateableText({label, style, ...props}: AnimateableTextProps) {
  const theme = useTheme()
  return (
    <AnimatedInput
      accessibilityLabel={label}
      aria-hidden={!label}
      editable={false}
      pointerEvents="none"
      underlineColorAndroid="transparent"
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      {...props}
      style={[textStyles.base, styles.bare, {color: theme['text/body']}, style]}
    />
  )
}

const styles = StyleSheet.create({
  // It is measured by the text of before, and a longer one would be cut off: it takes all the width that there is.
  bare: {alignSelf: 'stretch', padding: 0},
})
